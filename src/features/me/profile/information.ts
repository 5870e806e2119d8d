/*
 * Describes an employee's own data in two parts, loads the account part, and lists the fields that
 * can be edited. `useAccount` fetches `Account`, while `Personal` is typed from the same
 * `FieldName` union that keys `fields`. A new name in that union therefore needs an entry in
 * `fields` before the code compiles.
 */
import { api } from '@/api'
import { told, useLoad } from '@/controls/lists/load'

/**
 * A text may be absent, null or a string, so readers have to cope with all three.
 */
type Texts<Name extends string> = Partial<Record<Name, string | null>>

/** The two parts of `EmployeeInformation`. */
export type Account = Texts<
  'photoUrl' | 'name' | 'phoneNumber' | 'nickName' | 'birthday' | 'deptName' | 'employeeNo' | 'joinDate' | 'masterName' | 'leaderName'
> & {
  type?: number | null
  star?: number | null
  pwd?: unknown
}
/**
 * `nickName` is left out because it comes with `Account`, although it is edited among the same
 * `fields`.
 */
export type Personal = Texts<Exclude<FieldName, 'nickName'> | 'gender' | 'idCardFrontImg' | 'idCardBackImg'>

export const useAccount = ({ fresh = false } = {}) =>
  useLoad(async () => (await told(api.loginMessage(), '获取信息人失败')).data, { fresh })

/**
 * Split at single spaces into the options of `nationality`, so a double space would add an empty
 * choice.
 */
const nations =
  '汉族 壮族 满族 回族 苗族 维吾尔族 土家族 彝族 蒙古族 藏族 布依族 侗族 瑶族 朝鲜族 白族 哈尼族 哈萨克族 黎族 傣族 畲族 傈僳族 仡佬族 东乡族 高山族 拉祜族 水族 佤族 纳西族 羌族 土族 仫佬族 锡伯族 柯尔克孜族 达斡尔族 景颇族 毛南族 撒拉族 布朗族 塔吉克族 阿昌族 普米族 鄂温克族 怒族 京族 基诺族 德昂族 保安族 俄罗斯族 裕固族 乌孜别克族 门巴族 鄂伦春族 独龙族 塔塔尔族 赫哲族 珞巴族'

export type FieldName = 'nickName' | 'nativePlace' | 'nationality' | 'education' | 'email' | 'size' | 'shirtSize' | 'motto'

/** What the employee edits herself. A field with `options` is chosen from a sheet of that `height`; any other is typed. */
export const fields: Record<FieldName, { label: string; options?: string[]; height?: string }> = {
  nickName: { label: '花名' },
  nativePlace: { label: '籍贯' },
  nationality: { label: '民族', options: nations.split(' '), height: '50%' },
  education: { label: '学历', options: ['小学', '初中', '高中', '中专', '大专', '本科', '研究生'], height: '50%' },
  email: { label: '邮箱' },
  size: { label: '穿衣尺码', options: ['S', 'M', 'L', 'XL', 'XXL', 'XXXL'], height: '70%' },
  shirtSize: { label: '衬衣尺码', options: ['37/160', '38/165', '39/170', '40/175', '41/180', '42/185'], height: '70%' },
  motto: { label: '座右铭' },
}
