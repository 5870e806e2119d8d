/** What can happen. A feature adds its own events: `declare module '../core/events' { interface Events { … } }`. */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Events {}

type Reaction = (what: never) => void
const reactions = new Map<string, Reaction[]>()

/** Reacts to something that another feature did. */
export function on<E extends keyof Events>(event: E, reaction: (what: Events[E]) => void): void {
  reactions.set(event, [...(reactions.get(event) ?? []), reaction as Reaction])
}

/** Tells what happened. All reactions run before this returns, so the next request already sees them. */
export function emit<E extends keyof Events>(event: E, what: Events[E]): void {
  for (const reaction of reactions.get(event) ?? []) reaction(what as never)
}
