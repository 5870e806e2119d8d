/*
 * Hands this feature's name to the shared screen tests.
 */
import { testScreens } from '../../../test/screens'

await testScreens('people-data')
