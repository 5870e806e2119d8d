import { messages } from '../server/common/chat/chat'
import { employees } from '../server/common/people/people'

/** What the agency has told an employee, the newest last. */
export const noticesTo = (id: unknown): string[] =>
  messages
    .where(({ from, to, payload }) => from === 'administrator' && to === employees.the(id).imId && 'extension' in payload)
    .map(({ payload }) => (JSON.parse((payload as { extension: string }).extension) as { content: string }).content)
