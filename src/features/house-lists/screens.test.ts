/*
 * Runs the shared screen tests for the house-lists feature.
 */
import { testScreens } from '../../../test/screens'

await testScreens('house-lists')
