/** For the `fits` of a `NumberField`. */
export const countRule = (text: string): true | string => /^\d+$/.test(text) || '请填写整数'
export const floorRule = (text: string): true | string => /^-?\d+$/.test(text) || '请填写正确的楼层'
/** A mobile number or a landline, with its area code. */
export const telephoneRule = (text: string): true | string => /^\+?[\d()-]{5,20}$/.test(text) || '请输入正确的电话号码'
