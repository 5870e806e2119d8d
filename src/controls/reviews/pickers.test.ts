/*
 * Goes through the gallery's example of a reviewer and an account by tapping and typing as a user
 * would.
 */
import { expect, test } from 'vitest'
import { startPhone } from '../../../test/phone'

test('a reviewer is chosen from a step’s candidates, and an account from under its company', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.open('gallery', { example: 'ReviewerAndAccount' })
  await phone.tap('审批人')
  await phone.tap('锦江一队-赵雅婷')
  await phone.sees('审批人\n锦江一队-赵雅婷')

  await phone.tap('打款账户')
  await phone.type('请输入公司', '武侯')
  await phone.idle()
  await phone.tap('成都武侯安居房产经纪有限公司')
  expect(phone.text).not.toContain('成都锦江')
  // The number is read from the page and must show up again in the field once it is chosen.
  const [, account] = / - (\d+)/.exec(phone.text)!
  await phone.tapOn('.payout-account')
  await phone.sees(`打款账户\n${account}`)
})
