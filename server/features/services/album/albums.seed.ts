/*
 * Seeds the photo albums, going through the categories in order and making one album for each
 * title listed under them. A category's place plus one becomes its id, which is how the list call
 * in albums.ts finds its albums.
 */
import { addDays, dayText, picture, type PictureKind } from '../../../core'
import { albums, photoCategories } from './albums'

const outings = ['青城山徒步', '龙泉山赏花', '锦城湖骑行', '趣味运动会', '露营烧烤', '羽毛球赛']

/** The first category has two pages. */
const occasions: Record<(typeof photoCategories)[number], [PictureKind, string[]]> = {
  团建: ['team', ['一区', '二区', '三区', '职能'].flatMap((who) => outings.map((outing) => who + outing))],
  培训: ['team', ['新人训练营', '签约实务课', '短视频拍摄课']],
  年会: ['team', ['年度盛典', '半年总结会']],
  开业: ['team', ['春熙加盟店开业', '合江亭加盟店开业']],
  表彰: ['team', ['月度销冠颁奖', '服务之星颁奖']],
  公益: ['team', ['社区义务清洁', '爱心助考']],
  踩盘: ['house', ['天府新区踩盘', '高新区踩盘', '锦江区踩盘']],
  好房: ['room', ['本月精选好房', '美化前后对比']],
  门店: ['room', ['门店新形象']],
  节日: ['team', ['端午包粽子', '中秋游园会']],
}

albums.seed(({ random, now, empty }) =>
  (empty ? [] : photoCategories).flatMap((name, index) => {
    const [kind, titles] = occasions[name]
    // Titles run from newest to oldest: place 0 is dated 1 to 13 days back, place 1 is 15 to 27.
    // The 14-day step keeps the ranges from overlapping.
    return titles.map((title, place) => ({
      category: index + 1,
      date: dayText(addDays(now, -place * 14 - random.between(1, 13))),
      title,
      pictures: Array.from({ length: random.between(3, 6) }, () => picture(kind, random.between(1, 999), kind === 'team' ? title : '')),
    }))
  }),
)
