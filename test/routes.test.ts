/*
 * Compares the names of screens with one another: the aliases, and the addresses and further names
 * that the features declare. The declarations are loaded eagerly, so the tests can go through them
 * without waiting.
 */
import { expect, test } from 'vitest'
import '@/directory'
import { aliases } from '@/runtime/navigation/aliases'
import type { Declaration } from '@/runtime/navigation/declared'
import { isKnown } from '@/runtime/navigation/names'
import '@/start'

const declarations = Object.values(
  import.meta.glob<Record<string, Declaration>>('../src/features/*/{first-,}screens.ts', { eager: true, import: 'default' }),
)
/**
 * Returns the second and later copies: a, b, a gives a.
 */
const repeated = (texts: string[]) => texts.filter((text, index) => texts.indexOf(text) !== index)

test('every alias leads to a screen', () => {
  expect(Object.keys(aliases).filter((name) => !isKnown(name))).toEqual([])
})

test('no address is declared twice, and no name means two screens', () => {
  expect(repeated(declarations.flatMap(Object.keys))).toEqual([])
  const declared = declarations
    .flatMap(Object.entries<Declaration>)
    .flatMap(([address, { names = [] }]) => names.map((name) => [name, address]))
  // The same pair from both sources merges in the set. A name that is still there twice has two
  // targets: "x a" and "x b" give x twice.
  const meanings = new Set([...Object.entries(aliases), ...declared].map((pair) => pair.join(' ')))
  expect(repeated([...meanings].map((pair) => pair.split(' ')[0]!))).toEqual([])
})
