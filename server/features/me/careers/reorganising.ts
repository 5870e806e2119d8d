import { notify } from '../../../common/chat/chat'
import { hierarchyOf } from '../../../common/departments/organisation'
import { colleagues, leaderOf, nameOf, type Employee } from '../../../common/people/people'
import { emit, groupBy, timeText } from '../../../core'
import { roleName } from './posts'

declare module '../../../core/events' {
  interface Events {
    /** Somebody has another department, or a department another head or place: who leads whom may have changed. */
    'heads.changed': { now: Date }
  }
}

/** "锦江店-锦江一队-春熙加盟店", or the city of somebody who belongs to no store. */
function placeOf({ employeeDept }: Employee): string {
  const above = hierarchyOf(employeeDept)
  return above
    .slice(0, Math.max(1, above.length - 1))
    .map(({ deptName }) => deptName)
    .reverse()
    .join('-')
}

/** Where somebody stands, by the words that he is told. */
const postOf = (one: Employee) => ({ 角色: roleName(one.type), 部门: placeOf(one), 上级: nameOf(leaderOf(one)?.id) || '无' })

/**
 * Changes who works where, as what or under whom: `reorganise(now, () => appoint(…))`. Everybody who stands elsewhere afterwards
 * is told, and so is whoever leads him from then on.
 */
export function reorganise(now: Date, change: () => void): void {
  const before = new Map(colleagues().map((one) => [one, postOf(one)]))
  change()
  emit('heads.changed', { now })

  const time = timeText(now)
  const led = [...before].filter(([one, was]) => {
    const is = postOf(one)
    const changed = (Object.keys(is) as (keyof typeof is)[]).filter((fact) => is[fact] !== was[fact])
    const text = `您的${changed.map((fact) => `${fact}由${was[fact]}变为${is[fact]}`).join('，')}。`
    if (changed.length) notify(one.id, { title: '岗位变动', text }, time)
    return changed.includes('上级')
  })
  for (const [leader, people] of groupBy(led, ([one]) => leaderOf(one)))
    if (leader) notify(leader.id, { title: '岗位变动', text: `${people.map(([one]) => one.name).join('、')}现在由您带领。` }, time)
}
