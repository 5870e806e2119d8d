/*
 * Checks the rules of building groups in a table, and then the screens for linking, editing and
 * approving on a simulated phone. The screen tests end either in the phone's text or in the
 * server's `ridgepolePlates`, which shows what was really stored.
 */
import { expect, test } from 'vitest'
import type { Code } from '@/api/codes/code'
import { completeness, groupStates } from '@/api/codes/estates'
import { ridgepolePlates } from '../../../../server/features/estates/estates'
import { startPhone } from '../../../../test/phone'
import { actionsOf, type RidgepolePlate } from './group'

const estate = (write: Code<typeof completeness>) => ({ id: write, name: '', write })

// Each case overrides a group that is incomplete, belongs to department 7 and has one complete
// estate; the user is of department 7 too. So `{}` shows the full offer, and `deptId3: 8` the same
// group seen from another department. The empty list matters because `every` is true for it:
// without the check of its length, a group without estates could be submitted.
test.each<[Partial<RidgepolePlate>, string[]]>([
  [{ status: '可申请' }, ['申请']],
  [{ status: '审批中' }, []],
  [{ status: '维护中' }, ['去完善']],
  [{}, ['取消申请', '提交审批']],
  [{ estateList: [estate(completeness.complete), estate(completeness.lacking)] }, ['取消申请', '完善小区信息']],
  [{ estateList: [] }, ['取消申请', '完善小区信息']],
  [{ deptId3: 8 }, []],
])('a group with %j offers %j', (facts, actions) => {
  const group: RidgepolePlate = {
    id: 1,
    name: '',
    manager: '',
    status: '待完善',
    deptId3: 7,
    estateList: [estate(completeness.complete)],
    ...facts,
  }
  expect(actionsOf(group, 7)).toEqual(actions)
})

test('ticks outlive any number of searches, and a building is linked once', async () => {
  const phone = await startPhone({ as: '1002' })
  // The search has to settle before the ticks, or 全选 could still meet the results of the previous
  // name.
  async function tickAllOf(name: string) {
    await phone.type('按小区名搜索', name)
    await phone.idle()
    await phone.tapOn('.collapse > button')
    await phone.tap('全选')
  }
  phone.open('specifyNewEstateView')
  await phone.tap('提交')
  await phone.sees('请先关联楼栋')
  await phone.tap('关联楼栋')
  for (const name of ['春熙阁', '锦江华庭', '金沙雅居']) await tickAllOf(name)
  // Three estates with three buildings each: the button counts the ticks of all searches, not just
  // those of the last.
  await phone.tap('确定(9)')
  await phone.tap('关联楼栋')
  await phone.tap('新增')
  await tickAllOf('春熙阁')
  // The second visit counts only its own three ticks. They are linked already, so the total stays
  // at nine instead of growing to twelve.
  await phone.tap('确定(3)')
  await phone.sees('已关联9座楼栋')

  await phone.type('对盘名称', '春熙组')
  await phone.tap('提交')
  await phone.sees('操作成功')
  expect(ridgepolePlates.find(({ name }) => name === '春熙组')!.ridgeIds).toHaveLength(9)
})

test('a group that failed to load cannot be saved', async () => {
  const phone = await startPhone({ as: '1002' })
  // Only the detail is refused, so the screen opens but has no group to fill its form with. Saving
  // then could overwrite the stored group with blanks.
  phone.refuse('getRidgepolePlateDetail', '稍后再试')
  phone.open('specifyNewEstateView', { buildingId: ridgepolePlates.all()[0]!.id })
  await phone.sees('稍后再试')
  expect(phone.text).not.toContain('保存')
})

test('the deputy opens a filed group from his approvals and agrees', async () => {
  const phone = await startPhone({ as: '1002' })
  // This is the server's own record, not a copy, so the approval shows in its `status` at the end
  // without another lookup.
  const group = ridgepolePlates.find(({ status }) => status === groupStates.inReview)!
  phone.open('submitAccountList')
  await phone.tap(group.name)
  await phone.sees('审批信息')
  await phone.tap('同意')
  await phone.tapOn('.bottom-bar button')
  await phone.until(() => group.status === groupStates.kept, 'it is kept')
})
