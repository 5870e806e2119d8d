/*
 * Holds the labels, empty values and checks of the house type form. The keys of `counts` and
 * `areas` are also field names which formRules and areaNumbers loop over, so a count added there
 * is checked and an area is converted without further code. The fields start as empty strings, and
 * areaNumbers makes numbers of the areas.
 */
import { about, type Rule } from '@/controls/forms/check'
import { isGiven } from '@/runtime/text/values'

export const counts = { countF: '几室', countT: '几厅', countW: '几卫', countY: '阳台数' }
export const areas = { buildSqure: '建筑面积', houseArea: '使用面积', sharedArea: '公摊面积', freeArea: '赠送面积' }
export const directions = ['东', '南', '西', '北', '东南', '东北', '西南', '西北']

export const emptyForm = () => ({
  countF: '',
  countT: '',
  countW: '',
  countY: '',
  direction: '',
  buildSqure: '',
  houseArea: '',
  sharedArea: '',
  freeArea: '',
  evaluate: '',
})
type HouseTypeForm = ReturnType<typeof emptyForm>

/** A count of 0 is an answer. */
export const formRules = (form: HouseTypeForm, hasRooms: boolean, hasPlan: boolean): Rule[] => [
  ...Object.entries(counts).map(([key, label]) => about(key, isGiven(form[key as keyof typeof counts]) || `请选择${label}`)),
  about('direction', form.direction !== '' || '请选择朝向'),
  about('buildSqure', form.buildSqure !== '' || '请填写建筑面积'),
  about('houseArea', form.houseArea !== '' || '请选择使用面积'),
  about('rooms', hasRooms || '请关联房号'),
  about('plan', hasPlan || '请上传户型图'),
]

/**
 * sharedArea and freeArea have no check, so they may arrive empty and become 0, while '88.5'
 * becomes 88.5.
 */
export const areaNumbers = (form: HouseTypeForm) =>
  Object.fromEntries(Object.keys(areas).map((key) => [key, Number(form[key as keyof typeof areas]) || 0]))
