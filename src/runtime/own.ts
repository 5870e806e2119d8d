/** The entry of a table under a name from outside. `table[name]` would also find "constructor", which every object has. */
export const own = <T>(table: Record<string, T>, name: string): T | undefined => (Object.hasOwn(table, name) ? table[name] : undefined)
