import { pictureCategories, type HousePicture } from './picture-actions'

const isCover = ({ subCategoryCnName }: HousePicture) => subCategoryCnName === '封面图'
const categoryOf = ({ subCategoryCnName }: HousePicture) => pictureCategories.find((name) => name === subCategoryCnName) ?? '其他'

export const coverOf = (pictures: HousePicture[]) => pictures.findLast(isCover)?.photoUrl

/** All nine categories in their order, each with its pictures. The cover is in none. */
export const byRoom = (pictures: HousePicture[]) =>
  pictureCategories.map((name) => ({ name, pictures: pictures.filter((picture) => !isCover(picture) && categoryOf(picture) === name) }))
