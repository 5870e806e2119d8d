import { companionSteps } from '../../../src/api/codes/viewings'
import type { FieldOf } from '../../../src/api/requests'
import { answer, refuse, table, type Call, type Row } from '../../core'

/** An agent asked a colleague to come along to a viewing; the colleague scans a code on the spot. */
interface Accompanying extends Row {
  houseId: number
  /** Who shows the house. */
  agentId: number
  colleagueId: number
  scanned: boolean
}

const accompanyings = table<Accompanying>('accompanyings', { from: 580_001 })

const between = (agentId: number, colleagueId: number, houseId?: number) =>
  accompanyings.where((one) => one.agentId === agentId && one.colleagueId === colleagueId && (!houseId || one.houseId === houseId)).at(-1)

/** Whether the colleague has scanned the agent's code at one of these listings. A scan counts for one viewing only. */
export function redeemScan(agentId: number, colleagueId: number, houseIds: number[]): boolean {
  const asked = accompanyings.where((one) => one.agentId === agentId && one.colleagueId === colleagueId && houseIds.includes(one.houseId))
  for (const { id } of asked) accompanyings.remove(id)
  return asked.some((one) => one.scanned)
}

function saveAccompany(call: Call<FieldOf<'saveAccompany'>>) {
  const [houseId, other] = [call.number('houseId'), Number(call.need('apId'))]
  if (other === call.me.id) refuse('不能选择自己进行陪看哦')
  if (call.number('type') === companionSteps.scanned) {
    const asked = between(other, call.me.id, houseId) ?? refuse('没有找到这次陪看')
    asked.scanned = true
    return 1
  }
  if (call.number('type') === companionSteps.shown) accompanyings.add({ houseId, agentId: call.me.id, colleagueId: other, scanned: false })
  return between(call.me.id, other, houseId)?.scanned ? 1 : 0
}

answer({
  saveAccompany,
  isScanCodeAccompany(call) {
    if (!between(call.me.id, call.number('apId'))?.scanned) refuse('陪看人还没有扫码')
  },
})
