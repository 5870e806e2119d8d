/*
 * Registers three menu entries for sale contracts, each with the page it opens, a number for each
 * place it appears in and the employee types it is for: two for management, the signing one for
 * the office.
 */
import { employeeTypes } from '../../../src/api/codes/people'
import { management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([
  {
    desc: '买卖合同',
    icon: 'file-signature',
    opens: 'sellContractList',
    places: { contracts: 20, personalCenter: 260, second: 250 },
    types: management,
  },
  {
    desc: '签约处理',
    icon: 'stamp',
    opens: 'contractsList',
    places: { contracts: 30, personalCenter: 270, second: 260 },
    types: [employeeTypes.office],
  },
  {
    desc: '新建买卖合同',
    icon: 'file-plus',
    opens: 'sellContractNew',
    places: { contracts: 35, personalCenter: 275, second: 265 },
    types: management,
  },
])
