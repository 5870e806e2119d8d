import { answer, picture } from '../../core'
import type { Employee } from '../people/people'
import { entriesOf, type MenuName } from './entries'

export interface MenuEntry {
  id: number
  /** Address of a picture. */
  icon: string
  desc: string
  /** The route name that a tap opens; of a group, its number. */
  routerPath: string
  children: MenuEntry[]
}

/** The groups of the profile, by the number that they travel under. */
const menuGroups: { routerPath: string; desc: string; icon: string; menu: MenuName }[] = [
  { routerPath: '2', desc: '二手房', icon: 'building-2', menu: 'second' },
  { routerPath: '3', desc: '新房', icon: 'sparkles', menu: 'new' },
  { routerPath: '4', desc: '租房', icon: 'key-round', menu: 'rent' },
  { routerPath: '5', desc: '客户', icon: 'users', menu: 'customers' },
  { routerPath: '6', desc: '数据', icon: 'chart-column', menu: 'dataCenter' },
  { routerPath: '7', desc: '合同', icon: 'file-text', menu: 'contracts' },
  { routerPath: '8', desc: '我的', icon: 'user-round', menu: 'personalCenter' },
]
const names = menuGroups.map((group) => group.menu)

type Reader = Pick<Employee, 'id' | 'type'>

/** The entries of one menu that an employee gets. */
export function menu(name: MenuName, { id: employeeId, type }: Reader): MenuEntry[] {
  const first = 20_001 + names.indexOf(name) * 100
  return entriesOf(name).flatMap(({ desc, icon, opens, params, types, alsoFor }, index) => {
    const query = params?.()
    if ((types && !types.includes(type) && !alsoFor?.(employeeId)) || (params && !query)) return []
    const routerPath = query ? `${opens}?${new URLSearchParams(query)}` : opens
    return { id: first + index, icon: picture('icon', icon), desc, routerPath, children: [] }
  })
}

/** All menus as the profile carries them. */
export const menuTree = (employee: Reader): MenuEntry[] =>
  menuGroups.map(({ routerPath, desc, icon, menu: name }, index) => ({
    id: 20_801 + index,
    icon: picture('icon', icon),
    desc,
    routerPath,
    children: menu(name, employee),
  }))

answer({
  getEmployeeRoleAccessByType(call) {
    const name = call.text('routerPath') as MenuName
    return names.includes(name) ? menu(name, call.me) : []
  },
})
