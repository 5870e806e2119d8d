/*
 * Checks the subsidy labels and percentages as plain functions, then takes an activity and claims
 * months on the phone. The claim is followed up to the server's own files, because only there can
 * the ids that were sent be matched with the pictures.
 */
import { expect, test } from 'vitest'
import { files } from '../../../../server/common/files/files'
import { startPhone } from '../../../../test/phone'
import { percentLeft, subsidyTag } from './subsidies'

test.each([
  [3, '2025-12', '不满足'],
  [3, '2026-01', '不满足'],
  [3, '2026-02', '待完成'],
  [2, '2026-02', '未申领'],
  [7, '2026-01', undefined],
])('in January 2026 the state %i of %s is %s', (status, date, label) => {
  // Months count from 0, so this is 31 January. State 7 has no label, hence the `?.`.
  expect(subsidyTag({ status, date }, new Date(2026, 0, 31))?.[0]).toBe(label)
})

test('the ball fills by the places left', () => {
  // 2 of 8 is 25, 2 of 3 is 66.7 and rounds to 67, and no places at all give 0 instead of a
  // division by zero.
  expect([percentLeft({ balanceNum: 2, num: 8 }), percentLeft({ balanceNum: 2, num: 3 }), percentLeft({ num: 0 })]).toEqual([25, 67, 0])
})

test('the envelope goes without taking the activity; once taken, back leads to the months, and on from them', async () => {
  const phone = await startPhone({ as: '1008' })
  phone.open('joinActivity')
  await phone.tap('Brevan行动新店扶持补贴')
  await phone.until(() => phone.shows('.envelope'), 'the envelope is there')
  await phone.until(() => !phone.shows('.envelope'), 'it has gone')
  expect(phone.requests('saveFranchiseSubsidyEmployee')).toEqual([])
  await phone.tap('领取')
  await phone.sees('待完成')
  expect(phone.screen).toBe('/pages/joinSubsidies/joinActivity/joinActivity')
  phone.back()
  await phone.settle()
  // One step back leaves the activity for good: its detail doesn't lie underneath the months.
  expect(phone.screen).not.toBe('/pages/joinSubsidies/joinActivity/joinActivity')
})

test('a claim sends the ticked months with the pictures that are in sight', async () => {
  const phone = await startPhone({ as: '1004' })
  const upload = async (...names: string[]) => {
    await phone.pick(
      '选择图片',
      names.map((name) => new File(['x'], name, { type: 'image/png' })),
    )
    // The batch is there once the newest file bears the last name.
    await phone.until(() => files.all().at(-1)?.name === names.at(-1), 'the server has them')
    await phone.idle()
  }
  phone.open('joinActivity')
  await phone.tap('领取补贴')
  await upload('dropped.png')
  await phone.tap('取 消')
  await phone.tap('领取补贴')
  await phone.tap('确 认')
  // The picture from the cancelled form is forgotten, so the claim still lacks one.
  await phone.sees('请上传图片')

  await upload('a.png', 'b.png', 'c.png')
  await phone.tap('删除', 1)
  await phone.tap('确定')
  await phone.tapOn('.tick-row', 0)
  await phone.tapOn('.tick-row', 1)
  phone.refuse('emSaveFile', '系统维护中')
  await phone.tap('确 认')
  await phone.sees('系统维护中')
  await phone.idle()
  phone.mend('emSaveFile')
  // Nothing is ticked or uploaded again: the form has kept both through the refusal.
  await phone.tap('确 认')
  await phone.sees(/(审批中[^]*){3}/)
  // The ids travel as a JSON array inside a text field.
  const sent: number[] = JSON.parse(String(phone.requests('emSaveFile').at(-1)!.data.fileId))
  // Index 1 was deleted, so b.png is gone and the others keep their order.
  expect(sent.map((id) => files.the(id).name)).toEqual(['a.png', 'c.png'])
})
