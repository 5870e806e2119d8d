// @vitest-environment node
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { browserApp } from './app'
import type { Outsider } from './outsider'
import type { Person } from './person'

// Before the shift begins.
const app = browserApp({ hour: 7 })
/**
 * The test starts at seven and may run past eight, so 07:59 and 08:05 both pass. New York is
 * twelve or thirteen hours behind China, so the phone's own time would be an evening hour and
 * fail.
 */
const morning = /\b0[78]:\d\d/

const phone = '13912340003'
/**
 * Both days count, so the leave lasts two days, as the form and the head's page must say.
 */
const [firstDay, lastDay] = [dayjs().add(3, 'day'), dayjs().add(4, 'day')]
const reason = '回老家办手续'

test('a newcomer applies, is passed, logs in, records a face, punches in, asks for leave and is answered', async () => {
  // Wherever his phone thinks that it is, the agency's clock counts.
  const newcomer = await app.person(undefined, { timezoneId: 'America/New_York' })
  const head = await app.person('1004')
  const outsider = await app.outsider()

  // The name comes from the paper and not from this test; the later steps need it to find him
  // among the head's tasks.
  const name = await apply(newcomer, outsider)
  await readStatus(newcomer, '审核中')
  await pass(head, name)
  await readStatus(newcomer, '已通过')

  await logInByCode(newcomer, outsider, name)
  await recordFace(newcomer)
  await punchIn(newcomer)

  await askForLeave(newcomer)
  await readLeave(newcomer, '处理中')
  await grantLeave(head, name)
  await readLeave(newcomer, '审批通过')
}, 600_000)

/** The newest one that was sent to him. */
async function textedCode(outsider: Outsider, purpose: string): Promise<string> {
  // The purpose keeps the code for the application apart from the one for the login, as both go to
  // the same number. The page is loaded once per call, so the message must have been sent before.
  const message = await (await outsider.rows('短信', phone, purpose)).first().innerText()
  return /验证码 (\d+)/.exec(message)![1]!
}

/** Gives his name, which is read from his ID card. */
async function apply(newcomer: Person, outsider: Outsider): Promise<string> {
  await newcomer.tap('自由经纪人')
  await newcomer.tapField('招募人')
  await newcomer.tap(/李思琪/)
  await newcomer.givePaper('头像面', 'newcomer.png')
  await newcomer.givePaper('国徽面')
  await newcomer.type('联系电话', phone)
  // Stands in the form once the ID card has been read, on the line between the two labels.
  const name = await newcomer.reads(/姓名\n(.+)\n身份证号码/)
  await newcomer.tap('提交')
  await newcomer.tap('获取验证码')
  // Lets the request for the code finish first, or the practice page could be opened before the
  // message is there.
  await newcomer.idle()
  await newcomer.type('验证码：', await textedCode(outsider, '合作申请'))
  await newcomer.tap('确定')
  await newcomer.sees('欢迎使用')
  return name
}

/**
 * The entry that first led to the form now shows how the application stands. Closing the notice
 * leaves him where he began, so this can be called again.
 */
async function readStatus(newcomer: Person, status: string) {
  await newcomer.tap('自由经纪人')
  await newcomer.sees(`审核状态: ${status}`, '审核人: 刘建国')
  await newcomer.tap('确定')
}

async function pass(head: Person, name: string) {
  const todo = `审批${name}的经纪人入职`
  await head.goToTab('待办')
  await head.tap(todo)
  await head.sees(`联系电话 ${phone}`)
  await head.tapOn('.van-rate__item', 2)
  await head.tap('通过')
  await head.misses('星级设置')
  // The task must leave the list as well, not just the dialog close.
  await head.misses(todo)
}

async function logInByCode(newcomer: Person, outsider: Outsider, name: string) {
  await newcomer.tap('已有账号，去登录')
  await newcomer.type('输入手机号', phone)
  await newcomer.tap('获取验证码')
  await newcomer.idle()
  await newcomer.type('六位验证码', await textedCode(outsider, '登录'))
  await newcomer.tap('点击登录')
  await newcomer.sees(name, '填写新员工问卷')
}

/** The punch clock sends him there. */
async function recordFace(newcomer: Person) {
  await newcomer.openMenu('个人中心', '考勤打卡')
  await newcomer.tap('去录制')
  await newcomer.tap('去录入')
  await newcomer.tap('拍照')
  await newcomer.sees('已录入', '员工自行录入人脸信息')
  // Back to the punch clock, where `punchIn` goes on without opening it itself.
  await newcomer.back()
}

async function punchIn(newcomer: Person) {
  // Whoever comes on a Sunday punches all the same.
  await newcomer.sees(/上班打卡|今日休息/)
  await newcomer.seesIn('.punch-button', morning)
  await newcomer.tapOn('.punch-button.active')
  await newcomer.tap('拍照')
  await newcomer.tap('关闭')
  const time = await newcomer.reads(/(\d\d:\d\d)已打卡/)
  // Checks the time that was recorded, where the button before showed just the running clock. The
  // same time must then stand in the statistics.
  expect(time).toMatch(morning)
  await newcomer.tap('统计')
  await newcomer.seesIn('.day-punches', time)
}

async function askForLeave(newcomer: Person) {
  await newcomer.tap('申请')
  await newcomer.tap('请假')
  await newcomer.tapField('请假类型')
  await newcomer.tap('事假')
  await newcomer.tapField('开始时间')
  await newcomer.turnToDay(firstDay)
  await newcomer.tapField('结束时间')
  await newcomer.turnToDay(lastDay)
  await newcomer.type('请假事由', reason)
  await newcomer.sees('时长（天) 2', '刘建国')
  await newcomer.tap('提交')
  // The form has closed, so the request is in before anybody looks for it.
  await newcomer.misses('请假事由')
}

async function readLeave(newcomer: Person, status: string) {
  await newcomer.openMenu('个人中心', '请假申请')
  await newcomer.tap('请假')
  await newcomer.tap('请假记录')
  await newcomer.seesIn('.row-card', '事假', firstDay.format('YYYY-MM-DD'), lastDay.format('YYYY-MM-DD'), status)
}

async function grantLeave(head: Person, name: string) {
  await head.openMenu('个人中心', '审批')
  // The card may name the person before or after the kind of leave, so both orders match.
  await head.tapFirst('.row-card', new RegExp(`${name}.*事假|事假.*${name}`))
  await head.sees(`${name} 申请人`, '时长（天) 2', reason)
  await head.tap('同意')
  await head.misses(`${name} 申请人`)
}
