import { Random } from './random'

export interface Row {
  id: number
}

/** What a seed gets to work with. `scale` makes the long lists longer, `empty` leaves everything but the frame out. */
export interface Seeding {
  random: Random
  now: Date
  scale: number
  empty: boolean
}

/** A record that may still need its number. */
type Draft<T> = Omit<T, 'id'> & { id?: number }

interface Options {
  /** First id: every collection has a range of its own, so that a mix-up finds nothing instead of the wrong record. */
  from: number
}

/** Makes records to begin with; those without an id are numbered. It may read other tables: they are seeded first. */
type Seed<T> = (seeding: Seeding) => Draft<T>[]

type Key = number | string
type KeyOf<T> = (row: T) => Key | Key[] | undefined

export class Table<T extends Row> {
  private rows?: Map<number, T>
  private lastId: number
  private readonly seeds = new Map<string, Seed<T>>()
  private readonly indexes: { keyOf: KeyOf<T>; found?: Map<Key, T[]> }[] = []

  constructor(
    readonly name: string,
    readonly options: Options,
  ) {
    this.lastId = options.from - 1
  }

  /** Gives the table the records it begins with. */
  seed(make: Seed<T>): void {
    this.seeds.set('', make)
  }

  /** Another feature's records for this table. They come after its own, which keep their ids, in the order of the names. */
  seedMore(name: string, make: Seed<T>): void {
    this.seeds.set(name, make)
  }

  all(): T[] {
    return [...this.map().values()]
  }

  where(test: (row: T) => boolean): T[] {
    const found: T[] = []
    for (const row of this.map().values()) if (test(row)) found.push(row)
    return found
  }

  find(test: (row: T) => boolean): T | undefined {
    for (const row of this.map().values()) if (test(row)) return row
    return undefined
  }

  /** Ids arrive as texts as often as as numbers. */
  get(id: unknown): T | undefined {
    return this.map().get(Number(id))
  }

  /** The record that another one names, and that therefore exists. */
  the(id: unknown): T {
    const row = this.get(id)
    if (!row) throw new Error(`${this.name} has no record ${String(id)}`)
    return row
  }

  /**
   * A fast way from a record to those that hang on it: `const keysOf = houseKeys.by((key) => key.houseId)`, then
   * `keysOf(listing.id)`. Only for values that a record keeps for good.
   */
  by(keyOf: KeyOf<T>): (key: Key) => readonly T[] {
    const index: (typeof this.indexes)[number] = { keyOf }
    this.indexes.push(index)
    return (key) => {
      const rows = this.map()
      if (!index.found) {
        index.found = new Map()
        for (const row of rows.values()) enter(index.found, keyOf(row), row)
      }
      return index.found.get(key) ?? []
    }
  }

  add(row: Draft<T>): T {
    return this.keep(this.map(), { ...row })
  }

  private keep(rows: Map<number, T>, row: Draft<T>): T {
    row.id ??= this.lastId + 1
    this.lastId = Math.max(this.lastId, row.id)
    const stored = row as T
    rows.set(stored.id, stored)
    for (const { keyOf, found } of this.indexes) if (found) enter(found, keyOf(stored), stored)
    return stored
  }

  /** Takes a record out for good. What a figure has counted is hidden by a field of its own instead. */
  remove(id: unknown): void {
    this.map().delete(Number(id))
    this.forgetIndexes()
  }

  load(rows: T[] | undefined): void {
    this.lastId = this.options.from - 1
    this.rows = rows && new Map(rows.map((row) => [row.id, row]))
    for (const { id } of rows ?? []) this.lastId = Math.max(this.lastId, id)
    this.forgetIndexes()
  }

  /** For the rare record that changes what it hangs on. */
  forgetIndexes(): void {
    for (const index of this.indexes) index.found = undefined
  }

  private map(): Map<number, T> {
    if (!this.rows) {
      this.rows = new Map()
      const { now, scale, empty } = world
      for (const name of [...this.seeds.keys()].sort()) {
        const made = this.seeds.get(name)!({ random: new Random(this.name + name), now, scale, empty })
        for (const row of made) this.keep(this.rows, row)
      }
    }
    return this.rows
  }
}

function enter<T>(found: Map<Key, T[]>, keys: Key | Key[] | undefined, row: T): void {
  for (const key of Array.isArray(keys) ? keys : keys === undefined ? [] : [keys]) {
    const rows = found.get(key)
    if (rows) rows.push(row)
    else found.set(key, [row])
  }
}

const tables = new Map<string, Table<Row>>()
const world = { now: new Date(), scale: 1, empty: false }
const consequences: (() => void)[] = []

/** What seeded records mean for those of another table, which was seeded before them. */
export function onceSeeded(run: () => void): void {
  consequences.push(run)
}

/** One collection of records, kept under its name in the one file of the practice data. */
export function table<T extends Row>(name: string, options: Options): Table<T> {
  for (const other of tables.values())
    if (other.name !== name && other.options.from === options.from) throw new Error(`${name} begins with the same id as ${other.name}`)
  const made = new Table<T>(name, options)
  tables.set(name, made as unknown as Table<Row>)
  return made
}

/** Throws all records away and makes new ones. */
export function seed(options: { now?: Date; scale?: number; empty?: boolean } = {}): void {
  Object.assign(world, { now: new Date(), scale: 1, empty: false }, options)
  for (const one of tables.values()) one.load(undefined)
  for (const one of tables.values()) one.all()
  for (const run of consequences) run()
}

export function everything(): Record<string, Row[]> {
  return Object.fromEntries([...tables].map(([name, one]) => [name, one.all()]))
}

/** Puts saved records back; a table that was not saved yet is seeded. */
export function restore(saved: Record<string, Row[]>): void {
  for (const [name, one] of tables) one.load(saved[name])
  for (const one of tables.values()) one.all()
}
