/** Days and limits of the practice server, all of our own choice. */
export const limits = {
  /** A listing that nobody verifies with its owner goes after so many days. */
  verifyDays: 3,
  /** For so many days nobody can take over a listing that was just verified. */
  protectionDays: 7,
  takeOversPerDay: 5,
  /** A key that a colleague takes along is due back after so many days. */
  keyDays: 1,
  /** Yuan that a listing with false information costs its maintainer. */
  falseListingPenalty: 50,
  /** Yuan that go into the deposit of whoever reported it. */
  reportReward: 30,
  /** For so many days a VR task belongs to whoever created it. */
  vrProtectionDays: 3,
  /** How long the code that an owner was sent can be used. */
  codeMinutes: 5,
  /** Days after its Wednesday on which a series of open days takes place: that day, and four Saturdays. */
  openDays: [0, 3, 10, 17, 24],
  /** A sole agency is near its end for so many days; one that nobody gave notice of then runs so many more. */
  soleAgency: { noticeDays: 15, renewalDays: 90 },
  /** How long a choice listing stays on top. */
  choiceDays: 30,
  /** A customer of each grade is due for a follow-up after so many days. */
  followUpDays: { A: 3, B: 7, C: 15, D: 30 } as Record<string, number>,
  /** Work points that a week needs for the next star; with fewer one is lost. */
  starPoints: 15,
  /** How far ahead meetings and plans that repeat stand in the calendar. */
  calendarDays: 60,
  /** Signing in to a meeting: so many minutes before it starts, and so near to its place. */
  signMinutes: 30,
  signMetres: 500,
  /** An agent who looks at a house alone stands so near to its estate. */
  emptyLookMetres: 100,
  /** Yuan that he applies for when he does so on the first day of an open house. */
  openHouseReward: 20,
  /** An invoice that an expense still lacks is due after so many days. */
  invoiceDays: 7,
  /** A refused salary payment is to be filed again or given up within so many days. */
  fileAgainDays: 3,
  /** The report of a signed contract is due after so many days. */
  dealReportDays: 3,
  /** A recruiter gets so many yuan for a recruit who has clocked in on so many days. */
  recruitReward: 500,
  recruitDays: 7,
  /** So many applications to join may wait from one phone. */
  applicationsPerDevice: 3,
  /** A franchise runs for so many days; a store's to-do can be put off by so many. */
  franchiseDays: 365,
  extensionDays: 7,
  /** A customer who was reported to a project is that agent's for so many days. */
  reportDays: 30,
  /** What an agent says of a visit earns a point from so many characters on. */
  commentLength: 15,
  /** Yuan for each free agent of his who checks in at a campaign, too. */
  inviteReward: 5,
  /** For so many minutes the code of a payment order can be paid. */
  payMinutes: 30,
  /** A clock-in that comes more than so many minutes late counts as an absence. */
  lateMinutes: 120,
  /** So many punches of a month can be made up without a reviewer. */
  quickMakeUps: 3,
  /** Yuan that a late, an absent and a missed punch cost. */
  punchPenalty: { late: 10, absent: 50, noPunch: 20 },
  /** From so many days on the deputy general manager decides on a leave; one that is longer is revoked only with approval. */
  longLeaveDays: 3,
  /** So many wrong passwords freeze a wallet; a right one, and a check of who one is, hold for so many minutes. */
  wallet: { attempts: 5, minutes: 10 },
  /** Yuan that a work point earns, and the share of a salary that is kept for tax. */
  salary: { perPoint: 10, tax: 0.03 },
  /** Longest rows of a classified search that has no pages of its own. */
  pickerRows: 50,
  /** How many buildings, units or rooms one batch may ask for. */
  batch: { buildings: 100, units: 200, rooms: 2000 },
  /** Largest upload: all files are kept inside the one file of the practice data. */
  fileMegabytes: 30,
}

/** What a piece of work is worth. */
export const workPoints = {
  新房带看: 2,
  二手带看: 3,
  租赁带看: 2,
  陪带看: 2,
  新增客户: 1,
  客源跟进: 0.5,
  踩新盘: 2,
  带看评价: 1,
  踩二手: 1,
  拍视频: 1,
  招兼职: 2,
  售房成交: 10,
  租房成交: 5,
}

/** What a deal adds to the weekly score of a team. */
export const teamScoring = { sale: 3, rental: 2 }

/** The parts of a listing's maintenance score, 100 in all. */
export const scoreItems = { 陪看: 15, 跟进: 10, 备件: 10, 验真: 15, 钥匙: 15, 重点字段: 15, 实勘: 10, 陪签: 10 }

/** What goes off a commission before it is shared, besides the tax. */
export const commissionCosts = { platform: 0.05, shared: 0.03, alipay: 0.006 }

/** Of a new house ten percent go to the platform and its two partners. Store, store owner and recruiter get their parts of an agent's. */
export const newHouseShares = { platform: 0.1, cityPartner: 0.01, teamRecruiter: 0.02, store: 0.05, storeOwner: 0.05, recruiter: 0.05 }

/** What goes off a side's part of a sale: the house side pays for the survey, the customer side of a group plate for the care. */
export const sideCosts = { survey: 0.02, customerCare: 0.01 }

/** Of a share, `withheld` stays back until the rebate invoice; `first` of the rest comes with the first of two payouts. */
export const payouts = { withheld: 0.04, first: 0.6 }

/** Percent of a rental's commission that the house side gets. */
export const rentalHousePercent = 30

/**
 * What those above an agent get of his part; the rest is his, and so is the share of whoever is missing. Where his star says what
 * he earns, the store's owner gets the rest.
 */
export const commissionShares = { storeOwner: 0.15, director: 0.08, deputy: 0.05, recruiter: 0.07 }
