import { isMobile, needed } from '@/controls/forms/check'

/** As a card has it: agents and franchisees can't type theirs. */
export const isReadIdNumber = (text: string) => /^[1-9]\d{5}[1-9]\d{3}(0\d|1[0-2])([0-2]\d|3[01])\d{3}[\dX]$/.test(text)
/** Typed where no card is shown, so region and birthday have to be possible. */
export const isTypedIdNumber = (text: string) =>
  /^([1-6][1-9]|50)\d{4}(18|19|20)\d\d(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/.test(text)
export const isMobileOrLandline = (text: string) => /^(1\d{10}|\d{8})$/.test(text)

/** Of the forms that tell what is wrong under the field. */
export const fieldRules = {
  phoneNumber: [...needed('请输入正确的手机号'), { validator: isMobile, message: '请输入正确手机号' }],
  name: [...needed('姓名不能为空'), { validator: (name: string) => name.length <= 8, message: '姓名太长' }],
  idCard: [{ validator: isReadIdNumber, message: '请输入正确的身份证号' }],
  nationality: needed('民族不能为空'),
}
