import { sketch } from './sketch'

const samples = (...titles: string[]) => titles.map((title) => sketch({ kind: 'paper', title }))

/** Firms that see to a licence and keep the books. These are made up: a build for an agency puts its own here. */
export const licenceContacts = [
  { firm: '蓉帆财务', person: '许女士', phone: '02885002001', samples: samples('营业执照', '服务价目') },
  {
    firm: '锦账企服',
    person: '邓先生',
    phone: '02885002002',
    samples: samples('营业执照', '代理记账许可', '办理流程', '材料清单', '服务价目'),
  },
  {
    firm: '简税咨询',
    person: '曾女士',
    phone: '02885002003',
    samples: samples('营业执照', '开户许可', '税务登记', '材料清单', '服务价目'),
  },
]
