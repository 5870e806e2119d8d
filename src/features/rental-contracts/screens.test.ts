/*
 * Hands the feature's name to the shared `testScreens` and waits for it.
 */
import { testScreens } from '../../../test/screens'

await testScreens('rental-contracts')
