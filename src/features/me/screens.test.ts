import { vi } from 'vitest'
import { testScreens } from '../../../test/screens'
import * as badgePictures from './profile/badge-pictures'

// Only a real browser has a canvas to draw on.
vi.spyOn(badgePictures, 'drawBadge').mockResolvedValue([new File([], 'round.jpg')])

await testScreens('me')
