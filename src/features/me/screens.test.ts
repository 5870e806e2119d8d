import { vi } from 'vitest'
import { answer, answerFor } from '../../../server/core/calls'
import { operationOf } from '../../../test/ask'
import { testScreens } from '../../../test/screens'

// Only a real browser has a canvas to draw on.
vi.mock('./profile/badge-pictures', () => ({ drawBadge: () => Promise.resolve([new File([], 'round.jpg')]) }))

// The wallet and the staff services own these two; a sample stands in for as long as they don't answer.
for (const [name, sample] of [
  ['getAmount', { banlance: 80 }],
  ['getPersonalCredit', { creditScore: 12 }],
] as const) {
  const { method, path } = operationOf(name)
  if (!answerFor(method, path)) answer({ [name]: () => sample })
}

await testScreens('me')
