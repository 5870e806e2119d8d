import { mainCity } from '../../../../src/api/codes/places'
import { companies, companyFacts } from '../../../common/departments/companies'

const names = '锦程 汇川 恒信 远景 嘉禾 瑞丰 同创 鼎盛 华庭 金桥 润泽 宏图'.split(' ')

/** Companies that collect commission for the network. They belong to no store. */
companies.seedMore('deals', ({ random, empty }) =>
  (empty ? [] : names).map((name) => ({
    companyName: `成都${name}房地产服务有限公司`,
    cityId: mainCity,
    deptId: 0,
    ...companyFacts(random),
  })),
)
