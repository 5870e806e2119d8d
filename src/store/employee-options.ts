/** What the fields of an employee's file can hold. The file keeps the id. */
export interface Option {
  id: number
  name: string | null
}

const numbered = (...names: string[]): Option[] => names.map((name, index) => ({ id: index + 1, name }))

export const sizeList = numbered('S', 'M', 'L', 'XL', 'XXL')
export const politicalStatusList = numbered('群众', '团员', '党员')
export const educationalBackgroundList = numbered('小学以下', '小学', '初中', '高中', '大专', '本科', '研究生')
/** 高中. Whoever went further names his school and what he studied. */
export const highSchool = 4
export const whether: Option[] = [
  { id: 1, name: '是' },
  { id: 0, name: '否' },
]
