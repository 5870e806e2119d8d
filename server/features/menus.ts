import { answer, picture } from '../core'
import { menuGroups, menuSeeds, type MenuSeed } from '../seeds/menus'
import type { EmployeeType } from './people'

export interface MenuEntry {
  id: number
  /** Address of a picture. */
  icon: string
  desc: string
  /** The route name that a tap opens; of a group, its number. */
  routerPath: string
  children: MenuEntry[]
}

type MenuName = keyof typeof menuSeeds
const names = Object.keys(menuSeeds) as MenuName[]

/** The entries of one menu that an employee of this type gets. */
export function menu(name: MenuName, type: EmployeeType): MenuEntry[] {
  const first = 20_001 + names.indexOf(name) * 100
  return (menuSeeds[name] as MenuSeed[]).flatMap(([desc, icon, routerPath, types], index) =>
    !types || types.includes(type) ? { id: first + index, icon: picture('icon', icon), desc, routerPath, children: [] } : [],
  )
}

/** All menus as the profile carries them. */
export const menuTree = (type: EmployeeType): MenuEntry[] =>
  menuGroups.map(({ routerPath, desc, icon, menu: name }, index) => ({
    id: 20_801 + index,
    icon: picture('icon', icon),
    desc,
    routerPath,
    children: menu(name, type),
  }))

answer({
  getEmployeeRoleAccessByType(call) {
    const name = call.text('routerPath') as MenuName
    return names.includes(name) ? menu(name, call.me.type) : []
  },
})
