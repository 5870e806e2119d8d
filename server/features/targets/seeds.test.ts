/*
 * Checks that the seeded weeks show each outcome that `completedWeek` can give: true, false and
 * undefined for a week without a target.
 */
import { expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { colleagues, isFieldStaff } from '../../common/people/people'
import { completedWeek, doneIn } from './progress'

freshServer()

test.each(['2026-05-04', '2026-05-11', '2026-05-18'])('the week of %s has targets that are reached, missed and unset', (week) => {
  const done = doneIn(week)
  const agents = colleagues().filter(isFieldStaff)
  // Comparing sets ignores how many agents have each outcome, but fails as soon as one is absent.
  expect(new Set(agents.map(({ id }) => completedWeek(id, week, done)))).toEqual(new Set([true, false, undefined]))
})
