/** A buyer's sole agency, all of it as texts. The odd names are the server's. */
export const emptyContract = () => ({
  customerId: '',
  userName: '',
  userIdCard: '',
  bayAddress: '',
  lowPrice: '',
  heightPrice: '',
  employeeName: '',
  address: '',
  termMonth: '',
  startTime: '',
  endTime: '',
  beforeDay: '',
  delayMonth: '',
})

export type ContractForm = ReturnType<typeof emptyContract>

export interface ContractField {
  name: keyof ContractForm
  label: string
  type?: 'number' | 'digit' | 'date'
  unit?: string
  maxlength?: number
  /** How many characters it needs; one when missing. */
  least?: number
  /** Where the label doesn't give the words for these. */
  placeholder?: string
  message?: string
}

export const sections: Record<string, ContractField[]> = {
  甲方信息: [
    { name: 'userName', label: '甲方姓名', maxlength: 11 },
    { name: 'userIdCard', label: '客户身份证', maxlength: 18, least: 18, placeholder: '请输入客户身份证号' },
    { name: 'bayAddress', label: '购买区域' },
    { name: 'lowPrice', label: '买入最低价', type: 'number' },
    { name: 'heightPrice', label: '买入最高价', type: 'number' },
  ],
  乙方信息: [
    { name: 'employeeName', label: '代理人姓名', maxlength: 11 },
    { name: 'address', label: '详细地址' },
  ],
  基本信息: [
    { name: 'termMonth', label: '单边代理期限', type: 'digit', unit: '月', message: '请完善合同委托代理期限' },
    { name: 'startTime', label: '代理开始时间', type: 'date' },
    { name: 'endTime', label: '代理结束时间', type: 'date' },
    { name: 'beforeDay', label: '提前几天提出不续期', type: 'digit', unit: '天' },
    { name: 'delayMonth', label: '未提出不续期延长代理', type: 'digit', unit: '月' },
  ],
}

export const decorations = { status1: '清水房状态', status2: '含装修无家具家电状态', status3: '含装修状态及家具家电' }

/** What is sent. `ticked` is missing until a box was touched, and the three boxes are then empty rather than "否". */
export function contractBody(form: ContractForm, ticked: string[] | undefined) {
  const [startYear = '', startMouth = '', startDay = ''] = form.startTime.split('-')
  const [endYear = '', endMouth = '', endDay = ''] = form.endTime.split('-')
  const boxes = Object.keys(decorations).map((name) => [name, !ticked ? '' : ticked.includes(name) ? '是' : '否'] as const)
  return { ...form, startYear, startMouth, startDay, endYear, endMouth, endDay, ...Object.fromEntries(boxes) }
}
