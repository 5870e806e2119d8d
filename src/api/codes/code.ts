/** Any code of a table: `Code<typeof dealStates>`. */
export type Code<Table> = Table[keyof Table]
