/*
 * Runs the shared screen tests on the screens of `services`.
 */
import { testScreens } from '../../../test/screens'

await testScreens('services')
