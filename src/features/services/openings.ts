/*
 * Gives for each page of the services the ways to open it, some with several sets of parameters.
 * Where a page needs a product, a question, a rule or an application, the first fitting one is
 * taken from the server's lists when `params` is called. Those lookups assert a match, so renaming
 * a product or removing the last fitting entry makes the opening throw.
 */
import { applicationStates } from '@/api/codes/approvals'
import { applications, stepOf } from '../../../server/common/approvals/applications'
import { accounts, mainAgent } from '../../../server/common/seeding/accounts'
import { newest } from '../../../server/core'
import { credits } from '../../../server/features/services/credit/credits'
import { questions } from '../../../server/features/services/help/questions'
import { rules } from '../../../server/features/services/rules/rules'
import { optionsOf, supplies } from '../../../server/features/services/shop/supplies'
import type { Openings } from '../../../test/openings'

const goods = (name: string) => ({
  params() {
    const supply = supplies.find((one) => one.name === name)!
    const image = supply.image.map((address) => address.replace('practice:/', '/api'))
    // The whole product is passed, not its id. `minPrice` is the price of the first option, so it
    // is the lowest only if the options are sorted that way.
    return { item: { ...supply, image, minPrice: optionsOf(supply.id)[0]!.price } }
  },
})

/**
 * Picks the first question with at least one photo or video, so that the two openings show either
 * kind of answer.
 */
const answer = (media: 'photos' | 'videos') => ({
  params() {
    const { id, typeId } = questions.find((one) => one[media].length > 0)!
    return { id, typeId }
  },
})

export default {
  '/pages/creditScore/creditScore': {},
  '/pages/creditScore/creditdetails': {
    // The page is handed the records themselves, narrowed to the main agent and sorted on
    // `remarkTime`.
    params: () => ({ creditRecord: credits.where(({ employeeId }) => employeeId === mainAgent).sort(newest('remarkTime')) }),
  },
  '/pages/creditScore/creditRankList': {},
  '/pages/roule/index': {},
  '/pages/roule/detail': {
    params() {
      // Rules without `info` are passed over; the test is for undefined alone, so null or an empty
      // text would count as present.
      const { id, title } = rules.find(({ info }) => info !== undefined)!
      return { id, title }
    },
  },
  '/pages/littleHelpe/index': {},
  '/pages/littleHelpe/components/searchHelpe': {},
  '/pages/littleHelpe/components/answerHelp': [answer('photos'), answer('videos')],
  '/pages/Album/index': {},
  '/pages/killAppNumber/index': {},
  '/pages/pellow/index': {},
  '/pages/pellow/record': [{}, { as: '1000' }],
  '/pages/generalize/index': {},
  '/pages/parttime/parttimeList': {},
  '/pages/parttime/parttimePromote': {},
  '/pages/babyMom/babyMom': {},
  '/pages/babyMom/daddyManagement': { as: '1000' },
  '/pages/productShow/productShow': {},
  '/pages/productShow/goodsDetail/goodsDetail': [goods('男士长袖衬衫'), goods('投影仪')],
  '/pages/productShow/goodsDetail/goodsApprove': {
    as: '1004',
    params() {
      // Three things must hold: the kind of application, that it is still waiting, and that the
      // step `stepOf` gives has the store owner as its approver. An application without such a
      // step fails the last test.
      const { id, type, status } = applications.find(
        (one) =>
          one.type === '物资出库' && one.status === applicationStates.waiting && stepOf(one)?.approveEmployeeId === accounts.storeOwner,
      )!
      return { id, type, status }
    },
  },
} satisfies Openings
