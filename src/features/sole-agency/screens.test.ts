/*
 * Runs the shared screen tests on this feature's screens.
 */
import { testScreens } from '../../../test/screens'

await testScreens('sole-agency')
