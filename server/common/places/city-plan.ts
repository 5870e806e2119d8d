import { mainCity } from '../../../src/api/codes/places'

/** All places of the practice data lie within a few kilometres of this point, and so does a browser without location. */
export const centre = { longitude: 104.0657, latitude: 30.6574 }

/** Districts of each city with their sub-areas. */
export const districts: { cityId: number; areaName: string; subAreas: string[] }[] = [
  { cityId: mainCity, areaName: '锦江区', subAreas: ['春熙路', '盐市口', '东大路', '三圣乡'] },
  { cityId: mainCity, areaName: '青羊区', subAreas: ['宽窄巷子', '草市街', '金沙', '光华'] },
  { cityId: mainCity, areaName: '金牛区', subAreas: ['人民北路', '茶店子', '沙湾'] },
  { cityId: mainCity, areaName: '武侯区', subAreas: ['桐梓林', '双楠', '玉林', '红牌楼'] },
  { cityId: mainCity, areaName: '成华区', subAreas: ['建设路', '猛追湾', '万年场'] },
  { cityId: mainCity, areaName: '高新区', subAreas: ['金融城', '大源', '中和'] },
  { cityId: mainCity, areaName: '天府新区', subAreas: ['华阳', '麓湖'] },
  { cityId: mainCity, areaName: '眉山', subAreas: ['视高', '仁寿'] },
  { cityId: 1, areaName: '西昌市区', subAreas: ['邛海', '航天大道'] },
  { cityId: 1, areaName: '经久', subAreas: ['安宁'] },
]

export const streets =
  '东大街 西大街 人民南路 蜀都大道 红星路 春熙路 科华路 玉林路 一环路 二环路 青龙街 顺城大街 文翁路 锦里西路 太升路 天仙桥街'.split(' ')
