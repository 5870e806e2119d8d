/*
 * Adds examples that need the staff to exist already: an open questionnaire for the free agent and
 * a refused reward claim of the main agent. Both are built with the same functions as real ones,
 * and an empty start gets neither.
 */
import { stepStates } from '../../../src/api/codes/approvals'
import { applications, draftOf } from '../../common/approvals/applications'
import { decided } from '../../common/approvals/examples'
import { todos } from '../../common/approvals/todos'
import { employees } from '../../common/people/people'
import { accounts, mainAgent } from '../../common/seeding/accounts'
import { hoursAgo } from '../../common/seeding/moments'
import { addDays, dayText, picture } from '../../core'
import { rewardApplications, rewardFiling } from '../approvals/recruit-rewards'
import { questionnaireTodo } from './questionnaire'
import { recruitsOf } from './rewards'

todos.seedMore('questionnaire', ({ now, empty }) => (empty ? [] : [questionnaireTodo(accounts.freeAgent, now)]))

/** One claim of the main agent was refused, so that her rewards stand in every state. */
applications.seedMore('refused reward', ({ now, empty }) => {
  if (empty) return []
  const settled = dayText(addDays(now, -40))
  // The recruit must still be 在职, because `stateOf` puts leaving before a refusal, and he must
  // have no claim yet, since a paid or waiting one would hide the refused one. The seeded staff
  // has to contain such a recruit.
  const recruit = recruitsOf(mainAgent).find(
    ({ id, status, joinDate }) => status === '在职' && joinDate < settled && !rewardApplications(id).length,
  )!
  const filing = rewardFiling(recruit, [picture('paper', recruit.id, '增值税发票')], now)
  // Filed 200 hours ago, with a single step that refused it.
  return [decided(draftOf('招募奖励', employees.the(mainAgent), filing, hoursAgo(now, 200)), [stepStates.refused])]
})
