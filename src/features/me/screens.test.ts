import { vi } from 'vitest'
import { testScreens } from '../../../test/screens'

// Only a real browser has a canvas to draw on.
vi.mock('./profile/badge-pictures', () => ({ drawBadge: () => Promise.resolve([new File([], 'round.jpg')]) }))

await testScreens('me')
