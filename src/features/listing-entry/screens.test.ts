/*
 * Runs the shared screen checks on the screens of 'listing-entry'.
 */
import { testScreens } from '../../../test/screens'

await testScreens('listing-entry')
