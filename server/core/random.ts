/** A seeded generator: the same name and number always give the same practice data. */
export class Random {
  private state: number

  constructor(name: string) {
    this.state = 2166136261
    for (const letter of name) this.state = Math.imul(this.state ^ letter.charCodeAt(0), 16777619)
  }

  /** 0 ≤ x < 1 */
  next(): number {
    this.state = (this.state + 0x6d2b79f5) | 0
    let t = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }

  /** A whole number from `low` to `high`, both included. */
  between(low: number, high: number): number {
    return low + Math.floor(this.next() * (high - low + 1))
  }

  chance(share: number): boolean {
    return this.next() < share
  }

  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.next() * list.length)]!
  }

  /** One of the list, but every fourth time the first: in any kind of work somebody does far more than the others. */
  lean<T>(list: readonly T[]): T {
    return this.chance(0.25) ? list[0]! : this.pick(list)
  }

  /** `count` different entries, in the order of the list. */
  some<T>(list: readonly T[], count: number): T[] {
    const places = new Set<number>()
    while (places.size < Math.min(count, list.length)) places.add(this.between(0, list.length - 1))
    return [...places].sort((one, other) => one - other).map((place) => list[place]!)
  }

  shuffled<T>(list: readonly T[]): T[] {
    const mixed = [...list]
    for (let at = mixed.length - 1; at > 0; at--) {
      const other = this.between(0, at)
      ;[mixed[at], mixed[other]] = [mixed[other]!, mixed[at]!]
    }
    return mixed
  }
}
