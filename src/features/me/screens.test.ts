import { vi } from 'vitest'
import { answer, answerFor } from '../../../server/core/calls'
import { operationOf } from '../../../test/ask'
import { testScreens } from '../../../test/screens'

// Only a real browser has a canvas to draw on.
vi.mock('./profile/badge-pictures', () => ({ drawBadge: () => Promise.resolve([new File([], 'round.jpg')]) }))

// The wallet owns this one; a sample stands in for as long as it doesn't answer.
const { method, path } = operationOf('getAmount')
if (!answerFor(method, path)) answer({ getAmount: () => ({ banlance: 80 }) })

await testScreens('me')
