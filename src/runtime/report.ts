/** For errors that nobody planned for. What the server refuses is shown to the user and belongs in no log. */
export function report(error: unknown): void {
  if ((error as Error | undefined)?.name !== 'Refusal') console.error(error)
}
