/*
 * Tells the type checker what the server answers to each operation of the services feature, by
 * merging entries into the shared `Replies` interface. Shapes that a module of the feature already
 * owns are imported from there, and the others are declared below. Nothing here runs. Null is
 * written at each level where it may occur, so a null reply, a null list within it and a null
 * field have to be handled separately.
 */
import type { PageReply } from '@/controls/lists/load'
import type { PersonalCredit } from './credit/credit'
import type { Question } from './help/questions'
import type { WholePeopleAgent, FreeAgent } from './part-time/part-timers'
import type { Invitation } from './recruiting/records'
import type { RuleNode } from './rules/tree'
import type { SuppliesItem, SuppliesItemDetail, SuppliesCategory, GoodsLine } from './shop/supplies'

declare module '@/api/replies' {
  interface Replies {
    /**
     * The reply itself is typed as present even when there is no code; the field is what has to be
     * tested.
     */
    generateInvitationCodeForEmployee: { invitationCode: string | null }
    generateInvitationCodeForEmployeeImg: { inviteCodeImg: string | null }
    getAccessHistoryListForAgent: { id: number; ask: string | null }[] | null
    getAllAskType: { id: number; type: string | null }[] | null
    getAllPhotoCategory: { id: number; name: string | null }[] | null
    getAllSupplies: PageReply<SuppliesItem>
    getAssistantAnswerATopFive: Question[] | null
    getAssistantAskAForAgent: Question[] | null
    getProductRole: { phoneNumber: string | null } | null
    getRuleList: RuleNode[] | null
    getSameTypeAsk: Question[] | null
    getSuppliesDetails: SuppliesItemDetail | null
    getSuppliesType: SuppliesCategory[] | null
    queryByEmployeeId: PageReply<WholePeopleAgent>
    getPersonalCredit: PersonalCredit | null
    getPendingPaymentList: SuppliesOrder[] | null
    getPhotoList: PageReply<PhotoGroup>
    getRuleInfo: RuleText | null
    getShoppingCart: CartGroup[] | null
    getSuppliesOutboundRecord: PageReply<SuppliesOutboundRecord>
    getFreeEmployeeList: PageReply<FreeAgent>
    creditTop: PageReply<CreditRank>
    countOneEmpRewardByDay: Invitations | null
    generalManagerStatistic: CampaignFigures | null
    getBabyMomList: RoleHolder[] | null
    getAssistantAnswerAForAgent: HelpText | null
  }
}

interface SuppliesOrder {
  orderId: number
  orderTotalPrice: number | null
  /**
   * The time stands on the lines, not on the order, so an order whose lines are null or empty has
   * none to show.
   */
  orderItem: (GoodsLine & { createTime: string | null })[] | null
}

/** `url` is the JSON text of its pictures. */
export type PhotoGroup = Record<'date' | 'title' | 'url', string | null>

/**
 * Fields may be absent as well as null, so a strict comparison with null alone would let undefined
 * through.
 */
export type RuleText = { info?: string | null } & Partial<Record<'readNum' | 'haveHelp' | 'noHelp', number | null>>

interface CartGroup {
  typeName: string | null
  orderItem: CartRow[]
}

export type CartRow = GoodsLine & { singlePrice: number | null }

interface SuppliesOutboundRecord extends GoodsLine {
  outboundType: number | null
  empName: string | null
  outBoundDate: string | null
  returnDate: string | null
}

type CreditRank = Record<'avatarUrl' | 'name' | 'deptName', string | null> & { creditScore: number | null }

export interface Invitations {
  oneEmpTotalRecommend: number | null
  oneEmpTotalReward: number | null
  /**
   * The list lies one level down, beside the totals; whatever loads pages has to be given this
   * part and not the whole reply.
   */
  pageInfo: PageReply<Invitation>
}

type CampaignTotal =
  | 'totalUserRegisterNumber'
  | 'totalSharedInThisPeriodTime'
  | 'totalUserRegisterReward'
  | 'totalUserAndEmpRecommendReward'
  | 'hasWithdrawalToAlipay'
  | 'unWithdrawalToAlipay'

/**
 * `Partial` wraps the whole intersection, so the day lists and `timeList` may be missing just like
 * the totals.
 */
type CampaignFigures = Partial<
  Record<CampaignTotal, number | null> &
    Record<'recommendNumberEveryDay' | 'totalRewardOneDay', number[] | null> & { timeList: string[] | null }
>

export type RoleHolder = { id: number } & Record<'name' | 'url' | 'roleName' | 'teamName' | 'deptName', string | null>

/**
 * May be lacking at four points: the map absent or null, its list null, or the address of a single
 * file null.
 */
export type FileMap = { fileList: { url: string | null }[] | null } | null | undefined

interface HelpText {
  ask: string | null
  answer: string | null
  photoMap?: FileMap
  videoMap?: FileMap
}
