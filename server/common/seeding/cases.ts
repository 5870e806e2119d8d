/** So many records, each like the next of these cases; after the last comes the first again. */
export const inTurn = <Case>(count: number, cases: Case[]): Case[] =>
  Array.from({ length: count }, (_, index) => cases[index % cases.length]!)
