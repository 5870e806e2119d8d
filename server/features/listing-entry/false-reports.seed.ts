/*
 * Numbers the main city's report types from 1 to 8 in the order of the labels; itemsOf goes by
 * these numbers.
 */
import { mainCity } from '../../../src/api/codes/places'
import { reportTypes } from './false-reports'

const labels = ['价格不实', '图片不实', '房源已租售', '描述不实', '业主电话不实', '基本信息不实', '标签不实', '跟进不实']

/** 西昌 has none. */
reportTypes.seed(() => labels.map((label, index) => ({ cityId: mainCity, type: index + 1, label })))
