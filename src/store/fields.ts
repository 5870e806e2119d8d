import { reactive } from 'vue'
import { houseKeeping, ownerStages } from '@/api/codes/careers'
import { flags } from '@/api/codes/flags'
import { parentRoles } from '@/api/codes/people'
import type { ChatLogin, ImConversation, UserProfile } from '@/runtime/chat'
import type { EmployeeProfile, EmployeeType, MenuEntry, ParameterValue } from './profile'
import type { HouseSearchQuery } from './search'

const fields = () => ({
  token: '',
  /** The signed-in employee; written by the session alone and read through the names below. */
  profile: {} as Partial<EmployeeProfile>,

  /** The city that the user works in; every list shows it. */
  userCityId: '' as number | '',
  cityName: '',
  /** The city that the phone is in, once `getLocation` has asked. */
  deviceLocation: '',
  /** The server's value lists by their codes (`biulding_deal`, `house_tag` …). */
  allParameter: {} as Record<string, ParameterValue[] | undefined>,
  leaderName: '',
  statisticsParttime: undefined as Record<'parttimeTotal' | 'prenticeTotal' | 'billsTotal' | 'recommendTotal', number> | undefined,
  /** Whether the user looks after houses, and his work points of this week and month. */
  isCounterdishManager: { isGroupPlateEmployee: houseKeeping.no as number, salaryScoreForWeek: 0, salaryScoreForMonth: 0 },

  /** The chat service is connected. */
  kvImIsReady: false,
  /** Who the user is at the chat service. */
  kvImLoginParams: { userID: '', userSig: '' } as ChatLogin,
  /** The conversations of the chat tab, in its order. */
  conversationList: [] as ImConversation[],
  /** Groups that make no sound. */
  notify: [] as string[],
  /** The user's friends at the chat service, once `getFriendList` has asked. */
  frendsList: [] as UserProfile[],
  /** Note beside the title while the conversations load. */
  freshText: '',

  /** The first pages of the sale and the rental list, before these ask themselves. */
  houseList: [] as { id: number }[],
  rentHouseList: [] as { id: number }[],
  /** Words to search the lists for. */
  secendSearchText: '',
  rentSearchText: '',
  /** The query that the house search hands to the list of its trade type. */
  secondHouseSearchQueryParams1: undefined as HouseSearchQuery | undefined,
  rentHouseSearchQueryParams1: undefined as HouseSearchQuery | undefined,

  /** What a web screen shows, set by whoever opens it. */
  webUrl: '',
  contractId: '' as string | number,
  receiptUrl: '',
  vrTaskPreviewUrl: '',
  /** The customer that the detail hands to the form. */
  customerDetails: {} as Record<string, unknown>,
  /** The chooser of the least match is open. */
  isMatchup: false,
  /** 1: the area filter of the matching screen offers districts only. */
  matchCurrent: 0,
  /** Holds while the app stays in front. */
  shareCode: '',
})

/** What screens share while the app runs. */
export const store = reactive({
  ...fields(),

  /** Unread messages of all conversations. */
  get timUnderRead(): number {
    return this.conversationList.reduce((sum, { unreadCount }) => sum + unreadCount, 0)
  },

  get loginStatus(): boolean {
    return this.token !== ''
  },
  /** The id of the signed-in person's record; colleagues and codes name him by it. */
  get id(): number | '' {
    return this.profile.id ?? ''
  },
  /** His number as an employee. */
  get employeeId(): number | '' {
    return this.profile.employeeId ?? ''
  },
  get name(): string {
    return this.profile.name ?? ''
  },
  get phoneNumber(): string {
    return this.profile.phoneNumber ?? ''
  },
  get employeeType(): EmployeeType | undefined {
    return this.profile.type ?? undefined
  },
  /** 1: may change the city. */
  get isManager(): boolean {
    return this.profile.isManager === flags.yes
  },
  get roleList(): number[] {
    return this.profile.roleList ?? []
  },
  get menuInfo(): MenuEntry[] {
    return this.profile.roleAccess ?? []
  },
  get babyMom(): number {
    return this.profile.babyMom || parentRoles.none
  },
  get internship(): number {
    return this.profile.internship || ownerStages.none
  },
  get userPhotoUrl(): string {
    return this.profile.photoUrl ?? ''
  },
  /** Name and number, as the to-do tab greets with them. */
  get userText(): string {
    const { name, employeeNo } = this.profile
    return name === undefined ? '加载中···' : employeeNo ? `${name ?? ''}【${employeeNo}】` : (name ?? '')
  },
})

/** Back to how the app starts: nothing of the last user stays. */
export function resetStore(): void {
  Object.assign(store, fields())
}

/** One of the server's value lists; empty until it is there. What was never named is no choice. */
export const parameter = (code: string): ParameterValue[] => (store.allParameter[code] ?? []).filter(({ label }) => label)
