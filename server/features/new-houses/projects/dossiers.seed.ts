/*
 * Fills the dossier table with one made-up dossier for each project that newHouses.all() gives, so
 * the projects must exist when it runs; without them it yields nothing. The position of a project
 * in that list decides how complete its dossier is: the first has each list in full, later ones
 * get one entry or none by their index. Agents come from the main city, and dates are counted from
 * the seeding moment.
 */
import { commissionTypes } from '../../../../src/api/codes/new-houses'
import { employeeTypes } from '../../../../src/api/codes/people'
import { mainCity } from '../../../../src/api/codes/places'
import { colleagues } from '../../../common/people/people'
import { mobileNumber, person } from '../../../common/seeding/names'
import { addDays, dayText, picture, type Seeding } from '../../../core'
import { here } from '../../../core/pictures'
import { newHouses } from '../new-houses'
import { dossiers, type Dossier } from './dossiers'

const notes = {
  subscriptionMatters: '认购当天缴纳定金2万元。\n认购书须由客户本人签字，并写明渠道名称。',
  signContractMatters: '认购后7日内签约并付清首付款。\n携带身份证、户口簿和征信报告。',
  transactionSubmission: '认购书、POS单、收据、购房合同首页及签字页',
  commissionConditions: '签约且首付到账后结算50%，贷款发放后结清。',
}

/** The first project has everything; of the others each lacks something. */
function seedDossiers({ random, now }: Seeding): Omit<Dossier, 'id'>[] {
  // Picked from only where a project has managers; a project with an empty `mangerList` gets no
  // agents at all.
  const agents = colleagues(mainCity).filter((one) => one.type === employeeTypes.independentAgent)
  // A negative number gives a day in the past: day(-30) ends the third activity, which is
  // therefore already over at seeding time.
  const day = (ahead: number) => dayText(addDays(now, ahead))
  const somebody = () => ({ name: person(random).name, phone: mobileNumber(random) })

  return newHouses.all().map(({ id, name, address, commissionPoint, decoration, minSquare, maxSquare, mangerList }, index) => {
    // Index 0 gets the whole list, each further nth index its first entry, the rest an empty list.
    // Index 6, for instance, has one consultant (nth 2) and one video (nth 3) but no panorama (nth
    // 4).
    const every = <T>(nth: number, all: T[]) => (index === 0 ? all : index % nth === 0 ? all.slice(0, 1) : [])
    // The argument is built before `every` decides, so a person is drawn from `random` even for a
    // project that ends up without a channel.
    const channel = every(2, [somebody()])[0]
    return {
      newHouseId: id,
      developers: `${random.pick(['锦华', '蜀都', '天成', '远景'])}置业有限公司`,
      propertyCompany: `${random.pick(['安和', '嘉邻', '悦居'])}物业`,
      deliveryDate: day(random.between(120, 700)),
      salesPitch: `${name}主推${minSquare}至${maxSquare}㎡户型，${decoration}交付。\n步行可到地铁站，学校和商场都在一公里内。\n适合首次置业和改善型客户，本月认购另有优惠。`,
      introduction: `${name}位于${address}，由多栋高层围合中央园林，人车分流。社区自带商业街、幼儿园和恒温泳池，绿化率35%，车位比1:1.2。`,
      commissionType: index % 7 === 3 ? commissionTypes.fixed : commissionTypes.percent,
      commissionRatio: parseFloat(commissionPoint),
      commissionAmount: 30_000,
      ...notes,
      ...(index % 5 === 3 && { subscriptionMatters: '', signContractMatters: '' }),
      channelName: channel?.name ?? '',
      channelPhone: channel?.phone ?? '',
      consultants: every(2, [somebody(), somebody()]),
      agentIds: mangerList.length ? every(3, [random.pick(agents).id]) : [],
      videoList: every(3, ['样板间实拍', '园林漫步']).map((title, at) => ({
        name: title,
        url: `${here}/films/project-${id}-${at}.mp4`,
        coverUrl: picture(at ? 'house' : 'room', `v${id}-${at}`),
      })),
      documents: every(2, ['带看确认单', '项目销售手册']).map((title) => ({
        name: `${name}${title}.pdf`,
        url: `${here}/papers/${title}.pdf`,
      })),
      panoramas: every(4, [picture('house', `p${id}`)]),
      activities: every(2, [
        { title: '成交奖', content: '活动期内每成交一套，另奖经纪人3000元。', startTime: day(-10), endTime: day(50) },
        { title: '带看奖', content: '有效带看一组，奖励50元话费。', startTime: day(-3), endTime: day(25) },
        { title: '开盘礼', content: '开盘当周认购享98折。', startTime: day(-60), endTime: day(-30) },
      ]),
    }
  })
}

dossiers.seed(seedDossiers)
