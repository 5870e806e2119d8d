import { expect, test } from 'vitest'
import { isTask, loadTodos, openTodo } from '@/features/approvals/todos/todos'
import { closeAll, openLink } from '@/runtime/navigation/stack'
import { clearNotices } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { menuTree } from '../server/common/menus/menus'
import type { EmployeeType } from '../server/common/people/people'
import { startPhone, type Phone } from './phone'

const accounts = Array.from({ length: 10 }, (_, place) => String(1000 + place))

/** By this refusal the punch clock leads a newcomer to the camera. */
const faceWanted = '您还未录入人脸，请先录制'

/** What goes wrong when `open` is all that the user does. */
async function troubleOf(phone: Phone, open: () => void): Promise<string[]> {
  clearNotices()
  closeAll()
  open()
  await phone.idle()
  const nowhere = phone.screen ? [] : ['no screen opens']
  const refused = phone.refused.splice(0).filter((refusal) => !refusal.endsWith(faceWanted))
  return [...nowhere, ...phone.unanswered.splice(0), ...refused, ...phone.failedLoads]
}

test.each(accounts)('every menu entry and to-do of %s opens its screen without a refusal', { timeout: 300_000 }, async (as) => {
  const phone = await startPhone({ as })
  await phone.idle()
  const ways = new Map<string, () => void>()
  for (const { desc, routerPath } of menuTree(store.employeeType as EmployeeType).flatMap(({ children }) => children))
    ways.set(`${desc} ${routerPath}`, () => openLink(routerPath))
  for (const todo of await loadTodos()) {
    const name = isTask(todo) ? `task ${todo.employeeTodoLog.id}` : `${todo.content} ${todo.pagePath}`
    // An invoice is handed in on the spot.
    ways.set(name, () => openTodo(todo, () => openLink('toDoList')))
  }

  const troubles: string[] = []
  for (const [way, open] of ways) troubles.push(...(await troubleOf(phone, open)).map((trouble) => `${way}: ${trouble}`))
  expect(troubles).toEqual([])
})
