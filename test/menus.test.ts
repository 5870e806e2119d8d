import { expect, test } from 'vitest'
import { employeeTypes } from '@/api/codes/people'
import { isOneOf } from '@/api/codes/type-groups'
import { isTask, loadTodos, openTodo } from '@/features/approvals/todos/todos'
import { closeAll, openLink } from '@/runtime/navigation/stack'
import { clearNotices } from '@/runtime/questions/notices'
import { store } from '@/store/fields'
import { menuTree } from '../server/common/menus/menus'
import { employees } from '../server/common/people/people'
import { startPhone, type Phone } from './phone'

const { independentAgent, freeAgent, channelAgent } = employeeTypes
const accounts = Array.from({ length: 10 }, (_, index) => String(1000 + index))

/** By this refusal the punch clock leads a newcomer to the camera. */
const faceWanted = '您还未录入人脸，请先录制'

/** These begin with a question, and list nothing before it is answered. */
const questions = ['请先选择房源', '输入名字、工号或花名']

/** Where the first tab of an entry may rightly be empty: the other tabs, one of which must then have something. */
function otherTabsOf(way: string): string[] {
  // Nobody has punched in before the shift, nor on a day off.
  if (way.startsWith('考勤数据 ')) return ['昨天', '前天']
  // Agents who lead nobody review nothing: they come for their own applications.
  if (way.startsWith('审批 ') && isOneOf([independentAgent, freeAgent, channelAgent], store.employeeType)) return ['我发起']
  return []
}

async function emptyListsOf(phone: Phone, otherTabs: string[]): Promise<string[]> {
  const empty = phone.emptyLists.filter((text) => !questions.some((question) => text.startsWith(question)))
  const [next, ...further] = otherTabs
  if (!empty.length || !next) return empty.map((text) => `empty (${text})`)
  await phone.tap(next)
  await phone.idle()
  return emptyListsOf(phone, further)
}

/** What goes wrong when `open` is all that the user does. */
async function troubleOf(phone: Phone, way: string, open: () => void): Promise<string[]> {
  clearNotices()
  closeAll()
  open()
  await phone.idle()
  const nowhere = phone.screen ? [] : ['no screen opens']
  const empty = await emptyListsOf(phone, otherTabsOf(way))
  const refused = phone.refused.splice(0).filter((refusal) => !refusal.endsWith(faceWanted))
  return [...nowhere, ...empty, ...phone.unanswered.splice(0), ...refused, ...phone.failedLoads]
}

test.each(accounts)('every menu entry and to-do of %s opens a screen that is neither empty nor refused', async (as) => {
  const phone = await startPhone({ as })
  await phone.idle()
  const ways = new Map<string, () => void>()
  for (const { desc, routerPath } of menuTree(employees.find((one) => one.employeeNo === as)!).flatMap(({ children }) => children))
    ways.set(`${desc} ${routerPath}`, () => openLink(routerPath))
  for (const todo of await loadTodos()) {
    const name = isTask(todo) ? `task ${todo.employeeTodoLog.id}` : `${todo.content} ${todo.pagePath}`
    // An invoice is handed in on the spot.
    ways.set(name, () => openTodo(todo, () => openLink('toDoList')))
  }

  const troubles: string[] = []
  for (const [way, open] of ways) troubles.push(...(await troubleOf(phone, way, open)).map((trouble) => `${way}: ${trouble}`))
  expect(troubles).toEqual([])
})
