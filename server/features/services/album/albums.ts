/*
 * Keeps the albums and answers the app's calls for the categories and for one category's albums,
 * newest first and in pages. Reordering `photoCategories` would move stored albums to another
 * category.
 */
import { answer, newest, pageOf, table, type Row } from '../../../core'

/** A category's id is its place here, from 1. */
export const photoCategories = ['团建', '培训', '年会', '开业', '表彰', '公益', '踩盘', '好房', '门店', '节日'] as const

/** The pictures of one occasion. */
interface Album extends Row {
  category: number
  date: string
  title: string
  pictures: string[]
}

export const albums = table<Album>('albums', { from: 29_130_001 })

answer({
  getAllPhotoCategory: () => photoCategories.map((name, index) => ({ id: index + 1, name })),
  getPhotoList(call) {
    // An empty search text matches each title, so the category alone decides then.
    const found = albums.where(({ category, title }) => category === call.number('category') && title.includes(call.text('searchName')))
    return pageOf(found.sort(newest('date')), call.data, ({ id, date, title, pictures }) => ({
      id,
      date,
      title,
      url: JSON.stringify(pictures.map((url) => ({ url }))),
    }))
  },
})
