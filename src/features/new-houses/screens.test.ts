/*
 * Runs the shared screen checks for `new-houses`, awaited at module level.
 */
import { testScreens } from '../../../test/screens'

await testScreens('new-houses')
