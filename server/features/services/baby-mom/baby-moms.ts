/*
 * Lets an employee apply for the 宝爸/宝妈 role, and lets management list its holders and take it
 * away. Applying merely files an application for approval; the `babyMom` mark that the other calls
 * read is not set here. `refuse` ends a call, so the checks must stand before the step they guard.
 */
import { departmentTypes } from '../../../../src/api/codes/people'
import { management } from '../../../../src/api/codes/type-groups'
import { file, waitingApplications } from '../../../common/approvals/applications'
import { deptName, levelOf } from '../../../common/departments/organisation'
import { fileUrl, isOwnFile } from '../../../common/files/files'
import { colleagues, employees, type Employee } from '../../../common/people/people'
import { roles } from '../../../common/people/roles'
import { answer, refuse, type Call } from '../../../core'

const kind = '宝妈申请'

function mustManage({ me }: Call): void {
  if (!management.includes(me.type)) refuse('您没有管理宝爸/宝妈角色的权限')
}

const holderRow = ({ id, name, photoUrl, roleList, employeeDept }: Employee) => ({
  id,
  name,
  url: photoUrl,
  roleName: roles.find((role) => role.id === roleList[0])?.name ?? '',
  teamName: levelOf(employeeDept, departmentTypes.team)?.deptName ?? '',
  deptName: deptName(employeeDept),
})

answer({
  babyMomApply(call) {
    const { me } = call
    if (me.babyMom) refuse('您已拥有宝爸/宝妈角色')
    // Only waiting applications block a new one, so somebody whose application has been decided
    // without gaining the role can apply again.
    if (waitingApplications(kind).some((one) => one.applyEmployeeId === me.id)) refuse('您的申请正在审批中，请勿重复提交')
    const ids = call.list('pictureList')
    if (!ids.length) refuse('请上传图片')
    if (ids.some((id) => !isOwnFile(call, id))) refuse('图片已失效，请重新上传')
    file(kind, me, { about: { pictures: ids.map(fileUrl) }, showData: { 角色: me.gender === '男' ? '宝爸' : '宝妈' } }, call.now)
  },

  getBabyMomList(call) {
    mustManage(call)
    return colleagues(call.cityId)
      .filter(({ babyMom }) => babyMom)
      .map(holderRow)
      .filter((row) => [row.name, row.teamName, row.deptName].some((text) => text.includes(call.text('searchText'))))
  },

  removeBabyMom(call) {
    mustManage(call)
    const holder = employees.get(call.need('empId'))
    // The optional chaining gives an unknown employee and one without the role the same refusal,
    // and ensures that `holder` exists for the delete.
    if (!holder?.babyMom) refuse('该员工没有宝爸/宝妈角色')
    delete holder.babyMom
  },
})
