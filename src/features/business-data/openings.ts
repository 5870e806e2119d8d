/*
 * Lists, for each screen address of this feature, the parameters it can be opened with in tests
 * and the user who opens it. Two helpers turn plain parameter objects into openings: one passes
 * them on as they are, the other puts a company underneath. Parameters are given as functions, so
 * each opening gets a fresh object and the company is looked up only when it is needed.
 */
import dayjs from 'dayjs'
import { mainCity } from '@/api/codes/places'
import { companies } from '../../../server/common/departments/companies'
import type { Openings } from '../../../test/openings'
import { allOf } from '../../controls/figures/periods'

const year = new Date().getFullYear()
/**
 * Covers the whole of last year and this year, so the period moves along with the clock.
 */
const days = { startTime: `${year - 1}-01-01`, endTime: `${year}-12-31` }
/**
 * The same period under the other pair of names, since some screens take startTime and endTime and
 * others startDate and endDate.
 */
const dates = { startDate: days.startTime, endDate: days.endTime }

const city = { deptId: 601, deptName: '成都', deptType: 4 }
const store = { deptId: 604, deptName: '春熙加盟店', deptType: 0 }
/**
 * A function, so that the list of companies is read at each opening and not on import. It needs at
 * least one company, and the city is the main city whatever the company.
 */
const company = () => ({ companyId: companies.all()[0]!.id, companyName: companies.all()[0]!.companyName, cityId: mainCity })

/** The general manager may open them all. */
const opened = (...params: object[]) => params.map((one) => ({ as: '1000', params: () => ({ ...one }) }))
/**
 * The given parameters are spread last and win over those of the company.
 */
const ofCompany = (...params: object[]) => params.map((one) => ({ as: '1000', params: () => ({ ...company(), ...one }) }))

/**
 * Several objects for one address mean several openings: the second-hand overview has five, one
 * with the city alone and one for each id from 1 to 4. The satisfies clause checks the shape while
 * keeping the exact addresses as keys.
 */
export default {
  '/pages/newHouseData/index': opened({}, { ...city, cityId: mainCity }),
  '/pages/data/secondData/index': opened(city, ...[1, 2, 3, 4].map((id) => ({ ...city, ...days, id }))),
  '/pages/data/secondData/detail': opened(...['ost', 'tarv1', 'tarv2'].map((names) => ({ ...store, ...days, names }))),
  '/pages/newHouseData/newDataDetail': opened(city, { ...store, ...dates }),
  '/pages/newHouseData/customerDate': opened({ ...store, ...dates }),
  '/pages/newHouseData/peopleDate': opened({ ...city, ...dates, index: 1 }),
  '/pages/newHouseData/personalDate': opened({ ...city, ...dates, index: 0 }, { ...city, ...dates, index: 2 }),
  '/pages/newHouseData/performanceRanking': opened({ type: 'home', deptId: 601, deptName: '成都' }),
  '/pages/data/benchmarkingList/benchmarkingList': opened({}),
  '/pages/data/benchmarkingList/benchmarkingDetail/benchmarkingDetail': opened({
    type: 4,
    cityId: mainCity,
    label: 'HousePoints',
    title: '工分',
    time: dayjs().format('YYYY年M月'),
    ...allOf('month', dayjs()),
  }),
  '/pages/data/housingCategoryRankings/housingCategoryRankings': opened({}),
  '/pages/data/company/list': opened({}),
  '/pages/data/company/detail': { as: '1000', params: () => ({ id: company().companyId, name: company().companyName, cityId: mainCity }) },
  '/pages/data/company/detailList': ofCompany({ type: 1 }, { type: 2 }, { type: 3 }),
  '/pages/data/company/financeList': ofCompany({ describe: '二手实收佣金' }, { describe: '报销' }),
} satisfies Openings
