/*
 * Runs the shared screen tests on the sale contracts, awaited at the top level.
 */
import { testScreens } from '../../../test/screens'

await testScreens('sale-contracts')
