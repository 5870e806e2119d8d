/*
 * Holds the menu entries of the app and the groups they are shown in, as plain data. Each group
 * points with `menu` at one of the lists, and because `satisfies` keeps the exact keys of
 * `menuSeeds`, a group that names a list which does not exist fails to compile. An entry is a
 * tuple, so the order of its parts matters, and leaving out the fourth part opens it to everybody.
 * A route may stand in several lists, as `inputHouseByCode` does for sales and rentals, so it
 * cannot serve as a unique key.
 */
import type { EmployeeType } from '../features/people'

/** Label, icon, route name, and the employee types that get the entry (everybody unless noted). */
export type MenuSeed = [desc: string, icon: string, routerPath: string, types?: EmployeeType[]]

/**
 * The narrowest management list: none of these types is in `agents`, and together the two lists
 * cover -1 to 7. The same array object is shared by all the entries that name it, so changing it
 * in place would change every one of them.
 */
const office: EmployeeType[] = [-1, 0, 1, 2]
/**
 * Everybody in `office` plus the two types of `storeOwner`. The numbers are written out again
 * here, so a type added to one of those lists does not arrive here by itself. Type 3, for example,
 * gets 经营数据, which is for `heads`, but not 管理看板, which is for `office`.
 */
const heads: EmployeeType[] = [-1, 0, 1, 2, 3, 7]
/**
 * Both types are also in `heads` and in `agents`, so they see the entries of all three lists: type
 * 7 gets 我的加盟店, 经营数据 and 招募奖励.
 */
const storeOwner: EmployeeType[] = [3, 7]
/**
 * Types 4, 5 and 6 appear in no other list, so beyond the entries for everybody they get just
 * those marked with this one. Type 5 finds 宝妈申请 among the personal entries but not 宝妈管理, which is
 * kept for `office`.
 */
const agents: EmployeeType[] = [3, 4, 5, 6, 7]

/** Screens that no other screen opens are reached from here: whoever adds one adds its entry. */
export const menuSeeds = {
  second: [
    ['录入房源', 'house-plus', 'inputHouseByCode'],
    ['我的房源', 'house', 'myHouseForSecond'],
    ['我的收藏', 'star', 'myCollectionHouse'],
    ['带看', 'footprints', 'toTakeLookAt'],
    ['钥匙管理', 'key-round', 'keyList'],
    ['VR任务', 'rotate-3d', 'vrTaskList'],
    ['楼盘字典', 'book-open', 'estateList'],
    ['房本', 'notebook-text', 'floorb'],
    ['跟进提醒', 'bell-ring', 'followPlan'],
    ['单边代理', 'file-check', 'unilateralAgentList'],
    ['商业房源', 'store', 'shopMange'],
    ['区域板块', 'map', 'cityAreaModular'],
    ['楼盘维护', 'wrench', 'estateMaintenanceNew', heads],
    ['维护盘', 'building-2', 'maintainPark', office],
    ['组盘维护', 'boxes', 'groupMaintenance', office],
    ['指定楼盘', 'map-pin-house', 'specifyRealEstateManagement', heads],
    ['片区申请', 'land-plot', 'houseKeeper1'],
    ['租售中心', 'warehouse', 'rentSaleCenter'],
    ['验房服务', 'clipboard-check', 'houseInspectionPublicity'],
    ['房贷计算', 'calculator', 'calculator'],
  ],
  new: [
    ['报备列表', 'clipboard-list', 'reportList'],
    ['报备处理', 'clipboard-pen', 'dealReport', office],
    ['踩盘活动', 'flag', 'onDisk'],
    ['新房数据', 'chart-column', 'newHouseDataList', office],
    ['数据统计', 'chart-line', 'charts', office],
  ],
  rent: [
    ['录入房源', 'house-plus', 'inputHouseByCode'],
    ['我的房源', 'house', 'myHouseForSecond'],
    ['我的收藏', 'star', 'myCollectionHouse'],
    ['带看', 'footprints', 'toTakeLookAt'],
    ['钥匙管理', 'key-round', 'keyList'],
    ['楼盘字典', 'book-open', 'estateList'],
  ],
  customers: [
    ['我的客户', 'users', 'private'],
    ['跟进计划', 'calendar-check', 'followUpPlan'],
    ['跟进提醒', 'bell-ring', 'followPlan'],
    ['导入客户', 'import', 'importCustomer'],
    ['兼职推客', 'user-plus', 'parttimeList'],
  ],
  dataCenter: [
    ['目标管理', 'target', 'target'],
    ['经营数据', 'chart-column', 'operationalData', heads],
    ['管理看板', 'layout-dashboard', 'newHouseData', office],
    ['目标数据', 'goal', 'targetDate', office],
    ['业绩排行', 'trophy', 'performanceRanking'],
    ['房源排行', 'medal', 'housingCategoryRankings'],
    ['人员数据', 'users-round', 'managementData', heads],
    ['人事异动', 'arrow-left-right', 'personnelTurnover', office],
    ['找同事', 'user-search', 'peopleSearch'],
    ['我的数据', 'chart-pie', 'mineData'],
    ['客户数据', 'contact', 'custemerData'],
    ['工分统计', 'list-checks', 'pointsStatistics', heads],
    ['考勤数据', 'clock', 'totalAttendance', heads],
    ['乐捐数据', 'hand-heart', 'giving', heads],
    ['手动乐捐', 'hand-coins', 'manualDonation', office],
    ['房源列表', 'list', '/pages/index/house'],
  ],
  contracts: [
    ['成交报告', 'file-chart-column', 'transactionList'],
    ['买卖合同', 'file-signature', 'sellContractList'],
    ['签约处理', 'stamp', 'contractsList', office],
    ['我的合同', 'file-text', 'myContract'],
    ['部门单边', 'files', 'unilaterAgentListForManager', office],
    ['扣款管理', 'receipt', 'deductMoney', office],
    ['我的扣款', 'receipt-text', 'deductMoneyMine'],
    ['退税开票', 'ticket-percent', 'taxList', storeOwner],
  ],
  personalCenter: [
    ['审批', 'check-check', 'submitAccountList'],
    ['考勤打卡', 'map-pin-check', 'attendanceStatistics'],
    ['请假申请', 'calendar-off', 'apply'],
    ['工作日志', 'notebook-pen', 'logsList'],
    ['通知公告', 'megaphone', 'information'],
    ['角色变更', 'repeat', 'changeRole'],
    ['我的加盟店', 'store', 'myStore', storeOwner],
    ['加盟补贴', 'badge-dollar-sign', 'joinActivity', storeOwner],
    ['招募奖励', 'gift', 'recruitmentReward', agents],
    ['资格证书', 'award', 'qualificationCertificatelist'],
    ['物资商城', 'shopping-bag', 'productShow'],
    ['宝妈申请', 'baby', 'babyMom', agents],
    ['宝妈管理', 'baby', 'daddyManagement', office],
    ['品质金', 'shield-check', 'houseQualityWallet'],
    ['工分薪酬', 'wallet-cards', 'salaryForScoreToConfirm'],
    ['推广码', 'qr-code', 'generalize'],
    ['兼职海报', 'image', 'parttimePromote'],
    ['推广活动', 'party-popper', 'pellow'],
    ['补充资料', 'id-card', 'info'],
    ['位置签到', 'locate-fixed', 'signin'],
    ['规则', 'scale', 'roule'],
    ['相册', 'images', 'albumAgent'],
    ['小助手', 'circle-question-mark', 'littleHelpe'],
  ],
} satisfies Record<string, MenuSeed[]>

/** The groups of the profile, by the number that they travel under. */
export const menuGroups: { routerPath: string; desc: string; icon: string; menu: keyof typeof menuSeeds }[] = [
  { routerPath: '2', desc: '二手房', icon: 'building-2', menu: 'second' },
  { routerPath: '3', desc: '新房', icon: 'sparkles', menu: 'new' },
  { routerPath: '4', desc: '租房', icon: 'key-round', menu: 'rent' },
  { routerPath: '5', desc: '客户', icon: 'users', menu: 'customers' },
  { routerPath: '6', desc: '数据', icon: 'chart-column', menu: 'dataCenter' },
  { routerPath: '7', desc: '合同', icon: 'file-text', menu: 'contracts' },
  { routerPath: '8', desc: '我的', icon: 'user-round', menu: 'personalCenter' },
]
