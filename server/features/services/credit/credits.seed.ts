/*
 * Seeds the credit records of field staff, with fixed lists for two accounts and random ones for
 * the others. Scores are taken from `creditRules`, and a record is never dated before its employee
 * joined.
 */
import { colleagues, isFieldStaff } from '../../../common/people/people'
import { accounts, mainAgent } from '../../../common/seeding/accounts'
import { spread } from '../../../common/seeding/moments'
import { flowerNames } from '../../../common/seeding/names'
import { creditRules, credits, type Credit } from './credits'

type Name = Credit['creditName']

/**
 * Remarks are taken in turn by the record's index, so no list may be empty.
 */
const remarks: Record<Name, string[]> = {
  带看好评: ['对小区很熟，优缺点都讲得明白', '提前到了，还准备了鞋套和水', '推荐的几套都符合我的预算'],
  成交好评: ['从签约到过户都有人跟着，很省心', '税费算得清清楚楚，一分不差'],
  服务差评: ['问了贷款的事，两天都没有回复'],
  带看爽约: ['在小区门口等了四十分钟'],
  虚假房源: ['到了才知道房子已经卖掉了'],
}

/**
 * Repeats act as weights: four picks in six are 带看好评.
 */
const usual: Name[] = ['带看好评', '带看好评', '带看好评', '带看好评', '成交好评', '服务差评']
const freeAgent = accounts.freeAgent
/**
 * By the present rules the main agent's 14 records add up to 12, and the free agent's come to 1 -
 * 3 - 5 + 1 = -6.
 */
const fixed: Record<number, Name[] | undefined> = {
  [mainAgent]: [...usual, ...usual, '带看好评', '带看好评'],
  [freeAgent]: ['带看好评', '带看爽约', '虚假房源', '带看好评'],
}

/** Whoever meets customers has some. The free agent's score is below zero. */
credits.seed(({ random, now, empty }) =>
  colleagues()
    .filter((one) => !empty && isFieldStaff(one))
    .flatMap(({ id, joinDate }) =>
      (fixed[id] ?? Array.from({ length: random.between(1, 9) }, () => random.pick(usual))).map((creditName, index) => ({
        employeeId: id,
        creditName,
        score: creditRules[creditName].score,
        nickName: random.pick(flowerNames),
        remark: remarks[creditName][index % remarks[creditName].length]!,
        remarkTime: [spread(index, now, random), `${joinDate} 00:00:00`].sort()[1]!,
      })),
    ),
)
