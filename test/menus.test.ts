import { describe, expect, test } from 'vitest'
import { loadTodos, openTodo } from '@/features/approvals/todos/todos'
import { closeAll, openLink } from '@/runtime/navigation/stack'
import { clearNotices } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { menuTree } from '../server/common/menus/menus'
import type { EmployeeType } from '../server/common/people/people'
import { startPhone, type Phone } from './phone'
import {appendFileSync} from 'node:fs' //TMP

const accounts = Array.from({ length: 10 }, (_, place) => String(1000 + place))

/** What goes wrong when `open` is all that the user does. */
async function troubleOf(phone: Phone, open: () => void): Promise<string[]> {
  clearNotices()
  closeAll()
  open()
  await phone.idle()
  appendFileSync('/tmp/team/shots/ways/texts.jsonl', JSON.stringify({as:store.employeeType, screen: phone.screen, empty: phone.shows('.empty-state, .van-empty'), text: phone.text})+'\n') //TMP
  const nowhere = phone.screen ? [] : ['no screen opens']
  return [...nowhere, ...phone.unanswered.splice(0), ...phone.refused.splice(0), ...phone.failedLoads]
}

describe.each(accounts)('what %s is offered opens without a refusal', (as) => {
  test('menus and to-dos', { timeout: 300_000 }, async () => {
    const phone = await startPhone({ as })
    await phone.idle()
    const ways = new Map<string, () => void>()
    for (const { desc, routerPath } of menuTree(store.employeeType as EmployeeType).flatMap(({ children }) => children))
      ways.set(`${desc} ${routerPath}`, () => openLink(routerPath))
    for (const todo of await loadTodos())
      ways.set('pagePath' in todo ? `${todo.content} ${todo.pagePath}` : `task ${todo.employeeTodoLog.id}`, () => openTodo(todo, ({ pagePath }) => openLink(pagePath)))

    const troubles: string[] = []
    for (const [way, open] of ways) troubles.push(...(await troubleOf(phone, open)).map((trouble) => `${way}: ${trouble}`))
    expect(troubles).toEqual([])
  })
})
