/*
 * Runs the shared screen tests for this feature's screens.
 */
import { testScreens } from '../../../test/screens'

await testScreens('business-data')
