/*
 * Builds sample requests about staff and stores: moves, promotions, takeovers, a store leaving,
 * and recruiting rewards. Requests that move somebody or something draw on spareStores, so that
 * agreeing to them leaves the practice accounts in place. Several entries take stores from fixed
 * positions at the end of that list, which keeps them from claiming the same store. The reward
 * entry starts from a real filing and then alters some of its days.
 */
import { departmentTypes, employeeTypes } from '../../../../src/api/codes/people'
import { recruited } from '../../../../src/api/codes/type-groups'
import { drawn, fact, isAccount, type Examples, type Given } from '../../../common/approvals/examples'
import { departments, deptName, type Department } from '../../../common/departments/organisation'
import { colleagues, nameOf, sittingIn } from '../../../common/people/people'
import { mainAgent } from '../../../common/seeding/accounts'
import { addDays, dayText } from '../../../core'
import { exchangeText } from '../../me/careers/kinds'
import { rewardFiling } from '../recruit-rewards'

/** Franchise stores in which no practice account works: whatever is agreed to, the accounts stay where they are. */
const spareStores = ({ applicant }: Given) =>
  departments.where(
    (one) => one.deptType === departmentTypes.franchiseStore && one.cityId === applicant.cityId && !sittingIn(one.id).some(isAccount),
  )

/**
 * Moves a department under another parent of the same type in the same city. The city must have a
 * second department of that type, since nothing handles its absence.
 */
function moving({ id, deptName: name, parentDeptId, cityId }: Department) {
  const { deptType } = departments.the(parentDeptId)
  const to = departments.find((one) => one.deptType === deptType && one.id !== parentDeptId && one.cityId === cityId)!
  return fact({ 变动信息: `${name}由${deptName(parentDeptId)}转入${to.deptName}` }, { deptId: id, parentDeptId: to.id })
}

export const peopleExamples: Examples = {
  个人异动(given) {
    const own = given.applicant.employeeDept
    // The applicant's own store is excluded, as a move there would change nothing.
    const dept = given.random.pick(spareStores(given).filter(({ id }) => id !== own))
    return fact({ 转换类型: '部门变更', 之前部门: deptName(own), 之后部门: dept.deptName }, { deptId: dept.id })
  },
  升降: () => fact({ 升降类型: '晋升', 之前角色: '自由经纪人', 之后角色: '独立经纪人' }, { type: employeeTypes.independentAgent }),
  职位顶替(given) {
    const store = spareStores(given).at(-1)!
    const showData = {
      之前部门: deptName(given.applicant.employeeDept),
      顶替部门: store.deptName,
      顶替说明: exchangeText(given.applicant, store),
      申请说明: '带过三名新人，熟悉该片区',
    }
    return fact(showData, { deptId: store.id })
  },
  招募人变更: ({ applicant }) =>
    fact({ 之前招募人: nameOf(applicant.masterId), 之后招募人: nameOf(mainAgent), 变更原因: '入职时填错' }, { masterId: mainAgent }),
  加盟商团队变更: (given) => moving(spareStores(given).at(-2)!),
  // Here the team above the last spare store moves, not the store itself.
  团队门店变更: (given) => moving(departments.the(spareStores(given).at(-1)!.parentDeptId)),
  解约加盟(given) {
    // Takes the fourth and third from the end. With at least four spare stores these are distinct
    // from the last two, which other entries use.
    const [to, store] = spareStores(given).slice(-4) as [Department, Department]
    return fact(
      { 解约加盟店: store.deptName, 解约加盟店东: nameOf(store.managerId), 人员解约去向: to.deptName },
      { oldDeptId: store.id, newDeptId: to.id, employeeIds: sittingIn(store.id).map(({ id }) => id) },
    )
  },
  宝妈申请: (given) =>
    fact({ 角色: '宝妈', 申请原因: '照顾孩子，申请弹性考勤', 孩子年龄: '1岁' }, { pictures: [drawn(given, 'paper', '出生证明')] }),
  人脸审批: ({ applicant }) => fact({ 人脸: applicant.photoUrl, 录入原因: '更换手机，需要重新录入' }),
  招募奖励(given) {
    const { applicant, random, now } = given
    // Only recruits who joined more than 40 days ago count, and practice accounts are left out.
    const settled = colleagues(applicant.cityId).filter(
      (one) => !isAccount(one) && recruited.includes(one.type) && one.joinDate < dayText(addDays(now, -40)),
    )
    // Prefers someone the applicant recruited. Failing that, any settled recruit will do except
    // those of the main agent.
    const recruit = settled.find((one) => one.masterId === applicant.id) ?? random.pick(settled.filter((one) => one.masterId !== mainAgent))
    const filing = rewardFiling(recruit, [drawn(given, 'paper', '增值税发票')], now)
    // Two days were made up: one in part, one whole.
    filing.about.days[1]!.url2 = ''
    // Days are addressed by position, so the filing must hold at least four of them.
    Object.assign(filing.about.days[3]!, { url1: '', url2: '' })
    return filing
  },
}
