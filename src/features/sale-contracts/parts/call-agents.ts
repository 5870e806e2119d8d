/*
 * Lets the user pick whom to call and then dials, or says that the number is missing. The line
 * builders pair each text with its own message, and `chooseAndCall` hands the chosen one to
 * `callAgent`.
 */
import { callPhone } from '@/runtime/phone/calls'
import { choose } from '@/runtime/questions'
import { toast } from '@/runtime/questions/notices'
import type { ApplicationRow } from '../application/record'

interface AgentLine {
  text: string
  phone: string | null | undefined
  /** Is said when there is no number. */
  missing: string
}

/**
 * Null, undefined and an empty string all count as no number.
 */
export const callAgent = ({ phone, missing }: AgentLine) => (phone ? callPhone(phone) : toast(missing))

export async function chooseAndCall(lines: AgentLine[]): Promise<void> {
  const line = await choose(lines.map((value) => ({ text: value.text, value })))
  // Without a choice nothing is called and nothing is said.
  if (line) callAgent(line)
}

export const maintainerLine = (phone: AgentLine['phone']): AgentLine => ({ text: '房源经纪人电话', phone, missing: '暂无房源经纪人电话' })

export const agentLines = (application: Omit<ApplicationRow, 'applyContractId'> = {}): AgentLine[] => [
  { text: '客源经济人电话', phone: application.applyEmployeePhone, missing: '暂无客源经纪人电话' },
  maintainerLine(application.houseEmployeePhone),
]
