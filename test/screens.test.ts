/*
 * Fails when a feature declares screens but has no `screens.test.ts`, or the other way round.
 */
import { expect, test } from 'vitest'

/**
 * Part 3 of '../src/features/wallet/screens.ts' is 'wallet'.
 */
const featuresOf = (files: object) => [...new Set(Object.keys(files).map((file) => file.split('/')[3]))].sort()

test('no feature is left out of the test of every screen', () => {
  const declaring = import.meta.glob('../src/features/*/{first-,}screens.ts')
  const tested = import.meta.glob('../src/features/*/screens.test.ts')
  expect(featuresOf(tested)).toEqual(featuresOf(declaring))
})
