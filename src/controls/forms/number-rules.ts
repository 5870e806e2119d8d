/** For the `fits` of a `NumberField`. */
export const countRule = (text: string): true | string => /^\d+$/.test(text) || '请填写整数'
/** A count of so many digits at most. */
export const shortCountRule =
  (digits: number) =>
  (text: string): true | string => {
    const isCount = countRule(text)
    return isCount === true ? text.length <= digits || `最多填写${digits}位数字` : isCount
  }
export const floorRule = (text: string): true | string => /^-?\d+$/.test(text) || '请填写正确的楼层'
/** A mobile number or a landline, with its area code. */
export const telephoneRule = (text: string): true | string => /^\+?[\d()-]{5,20}$/.test(text) || '请输入正确的电话号码'
