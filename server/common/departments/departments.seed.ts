/*
 * Builds the department table from a nested plan of two cities. The plan is walked depth first,
 * and each level hands its new id down as the parent of the next, so a department is always added
 * before those below it. Ids and missing heads are numbered in the order of that walk: inserting
 * an entry in the middle shifts the numbers of what follows.
 */
import { departmentTypes } from '../../../src/api/codes/people'
import { mainCity } from '../../../src/api/codes/places'
import { accountIds, accounts } from '../seeding/accounts'
import { departments, type Department } from './organisation'

const { generalManager, deputy, director: teamLeader, storeOwner, channelOwner, centreHead } = accounts

/**
 * Without a `head`, a department gets a newly numbered one.
 */
interface Store {
  name: string
  head?: number
  teams: { name: string; head?: number; franchises: { name: string; head?: number }[] }[]
}

const cities: { cityId: number; name: string; head?: number; stores: Store[] }[] = [
  {
    cityId: mainCity,
    name: '成都',
    head: generalManager,
    stores: [
      {
        name: '锦江店',
        head: deputy,
        teams: [
          {
            name: '锦江一队',
            head: teamLeader,
            franchises: [{ name: '春熙加盟店', head: storeOwner }, { name: '合江亭加盟店' }, { name: '东大渠道店', head: channelOwner }],
          },
          { name: '锦江二队', franchises: [{ name: '三圣加盟店' }, { name: '盐市口租售中心', head: centreHead }] },
        ],
      },
      {
        name: '武侯店',
        teams: [
          { name: '武侯一队', franchises: [{ name: '桐梓林加盟店' }, { name: '玉林加盟店' }, { name: '双楠加盟店' }] },
          { name: '武侯二队', franchises: [{ name: '红牌楼加盟店' }, { name: '科华加盟店' }] },
        ],
      },
      {
        name: '青羊店',
        teams: [
          { name: '青羊一队', franchises: [{ name: '宽窄加盟店' }, { name: '金沙加盟店' }] },
          { name: '青羊二队', franchises: [{ name: '草市加盟店' }, { name: '光华加盟店' }] },
        ],
      },
    ],
  },
  { cityId: 1, name: '西昌', stores: [{ name: '邛海店', teams: [{ name: '邛海一队', franchises: [{ name: '月城加盟店' }] }] }] },
]

/** City → store → team → franchise store. Heads who are none of the accounts get the ids after theirs. */
function seedDepartments(): Department[] {
  const rows: Department[] = []
  // Holds the last id given out, so the list of account ids must not be empty.
  let nextHead = accountIds.at(-1)!
  const add = (deptName: string, deptType: Department['deptType'], cityId: number, parentDeptId: number, head?: number) => {
    // Has to agree with the 601 at which the departments table starts. 成都 gets 601, 锦江店 602, 锦江一队
    // 603 and 春熙加盟店 604.
    const id = 601 + rows.length
    // `++` comes first, so 合江亭加盟店, the first without a head, gets the last account id plus 1, and
    // 锦江二队 plus 2.
    rows.push({ id, deptName, deptType, cityId, parentDeptId, managerId: head ?? ++nextHead })
    return id
  }
  for (const city of cities) {
    const cityDept = add(city.name, departmentTypes.city, city.cityId, 0, city.head)
    for (const store of city.stores) {
      const storeDept = add(store.name, departmentTypes.store, city.cityId, cityDept, store.head)
      for (const team of store.teams) {
        const teamDept = add(team.name, departmentTypes.team, city.cityId, storeDept, team.head)
        for (const franchise of team.franchises) add(franchise.name, departmentTypes.franchiseStore, city.cityId, teamDept, franchise.head)
      }
    }
  }
  // Only this store carries the flag; on the others the field stays absent.
  for (const one of rows) if (one.deptName === '合江亭加盟店') one.withoutAlipay = true
  return rows
}

departments.seed(seedDepartments)
