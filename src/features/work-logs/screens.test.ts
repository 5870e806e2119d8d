/*
 * Runs the shared screen tests on the screens of this feature.
 */
import { testScreens } from '../../../test/screens'

await testScreens('work-logs')
