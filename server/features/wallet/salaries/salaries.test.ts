import { expect, test } from 'vitest'
import { freshServer, sendFile } from '../../../../test/ask'

test('only its agent confirms a finished month, once, and a new one comes when a month is over', async () => {
  const server = freshServer(new Date('2026-05-31T10:00:00'))
  const [agent, other] = [await server.login('1005'), await server.login('1006')]
  const { data: invoice } = await (await sendFile(server, 'system/file/uploadFile', 'a.png', agent.headers)).json()
  const month = async (date: string) => (await agent.ask<{ id: number } | null>('houseBrokerSalaryDetailByDate', { date })).data
  const confirm = async (date: string, who = agent, file = invoice.id) =>
    (await who.ask('houseBrokerSalaryConfirm', { id: (await month(date))!.id, invoice: file })).responseMessage

  expect(await confirm('2026-04', other)).toBe('没有这条薪酬记录')
  expect(await confirm('2026-04', agent, 1)).toBe('图片不存在，请重新上传')
  expect(await confirm('2026-02')).toBe('该月薪酬尚未完善，暂不能确认')
  expect([await confirm('2026-04'), await confirm('2026-04')]).toEqual(['操作成功', '该月薪酬已确认'])

  expect(await month('2026-05')).toBeNull()
  server.pass(new Date('2026-06-01T09:00:00'))
  expect(await month('2026-05')).toMatchObject({ status: 2, invoice: null })
})
