import { refuse, table, type Row } from '../../core'

/** The code in every text message of the practice server. */
export const smsCode = '246810'

interface TextMessage extends Row {
  phoneNumber: string
  text: string
  time: string
}

/** Text messages that would have gone out. The page /practice shows them. */
export const textMessages = table<TextMessage>('textMessages', { from: 810_001 })

export const mobileNumber = /^1[2-9]\d{9}$/

export function sendText(phoneNumber: string, text: string, time: string): void {
  textMessages.add({ phoneNumber, text, time })
}

export function sendCode(phoneNumber: string, purpose: string, time: string): void {
  if (!mobileNumber.test(phoneNumber)) refuse('请输入正确的手机号码')
  sendText(phoneNumber, `【经纪人】您正在${purpose}，验证码 ${smsCode}，5分钟内有效，请勿告诉他人。`, time)
}

/** Refuses a code that is not the one sent. */
export function checkCode(code: string): void {
  if (!code) refuse('请输入验证码')
  if (code !== smsCode) refuse('验证码错误')
}
