import { refuse, type Call } from '../../core'
import { estateNamed, houseModels, ridgepoles, rooms, units } from '../estates/estates'

export const anEstate = estateNamed
export const aBuilding = (id: unknown) => ridgepoles.get(id) ?? refuse('该栋座不存在')
export const aUnit = (id: unknown) => units.get(id) ?? refuse('该单元不存在')
export const aRoom = (id: unknown) => rooms.get(id) ?? refuse('该房号不存在')
export const aHouseType = (id: unknown) => houseModels.get(id) ?? refuse('该户型不存在')

/** The records that a batch lists under `name`, each once. All must lie in the estate that it names. */
export function listed<T extends { estateId: number }>(call: Call, name: string, find: (id: unknown) => T, none: string): T[] {
  const { id: estateId } = anEstate(call.number('estateId'))
  const found = [...new Set(call.listIn(name).map(find))]
  if (!found.length) refuse(none)
  if (found.some((one) => one.estateId !== estateId)) refuse('所选内容不属于该小区')
  return found
}

/** A batch skips what is there already. One that brings nothing new is refused. */
export function addMissing<Made>(made: Made[], isThere: (one: Made) => unknown, add: (one: Made) => unknown, what: string): void {
  let added = 0
  for (const one of made)
    if (!isThere(one)) {
      add(one)
      added++
    }
  if (!added) refuse(`这些${what}都已存在`)
}

/** Those of the fields that a request carries: a save changes no others. */
export const carriedTexts = <K extends string>(call: Call, names: readonly K[]): Partial<Record<K, string>> =>
  call.texts(names.filter((name) => name in call.data))

/** The same for counts and sizes, each with the label by which a wrong one is refused. An empty one is 0. */
export function carriedNumbers<K extends string>(call: Call, labels: Record<K, string>, { decimals = false } = {}) {
  const numbers: Partial<Record<K, number>> = {}
  for (const name of Object.keys(labels) as K[]) {
    if (!(name in call.data)) continue
    if (!(decimals ? /^\d*\.?\d*$/ : /^\d*$/).test(call.text(name))) refuse(`${labels[name]}须为不小于0的${decimals ? '数字' : '整数'}`)
    numbers[name] = call.number(name)
  }
  return numbers
}

/** A name without the word that follows it, should somebody have typed that too: "5" of "5栋". */
export const bare = (name: string, word: string) => (word && name !== word && name.endsWith(word) ? name.slice(0, -word.length) : name)
