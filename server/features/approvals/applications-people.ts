import { departments, deptName, levelOf } from '../../common/departments/organisation'
import { employees, leaderOf, nameOf, type EmployeeType } from '../../common/people/people'
import { rolesByType } from '../../common/people/roles'
import { timeText } from '../../core'
import { application } from './application-kinds'
import { processOf } from './processes'

/** Nobody's record changes before the last reviewer agreed. */

application<{ deptId: number }>('个人异动', {
  steps: ['head', 'head'],
  processes: [{ id: 1286, description: '部门变更流程' }],
  detail({ showData }) {
    const change = (of: string) => (showData[`之后${of}`] ? `${showData[`之前${of}`]} → ${showData[`之后${of}`]}` : '不变')
    return { detailList: { type: showData.转换类型, deptDirection: change('部门'), direction: change('角色') } }
  },
  passed: ({ applyEmployeeId, about }) => move(applyEmployeeId, about.deptId),
})

application<{ type: EmployeeType }>('升降', {
  steps: ['head', 'head'],
  processes: [
    { id: 1324, description: '角色变更流程' },
    { id: 1340, description: '职务升降流程' },
  ],
  passed: ({ applyEmployeeId, about }) => become(applyEmployeeId, about.type),
})

application<{ deptId: number }>('职位顶替', {
  steps: ['head', 'head'],
  passed({ applyEmployeeId, about }) {
    const dept = departments.get(about.deptId)
    if (dept) dept.managerId = applyEmployeeId
    move(applyEmployeeId, about.deptId)
  },
})

application<{ masterId: number }>('招募人变更', {
  steps: ['head', 'head'],
  processes: [{ id: 1296, description: '招募人变更流程' }],
  passed({ applyEmployeeId, about }) {
    const employee = employees.get(applyEmployeeId)
    if (employee) employee.masterId = about.masterId
  },
})

/** A franchise store goes to another team, or a team to another store. */
interface DepartmentMove {
  deptId: number
  parentDeptId: number
}
const moveDepartment = ({ about }: { about: DepartmentMove }) => {
  const dept = departments.get(about.deptId)
  if (dept) dept.parentDeptId = about.parentDeptId
}

application<DepartmentMove>('加盟商团队变更', {
  steps: ['head', 'head'],
  processes: [{ id: 1299, description: '加盟商团队变更流程' }],
  passed: moveDepartment,
})

application<DepartmentMove>('团队门店变更', {
  steps: ['head', 'head'],
  processes: [{ id: 1341, description: '团队门店变更流程' }],
  passed: moveDepartment,
})

application<{ employeeIds: number[]; oldDeptId: number; newDeptId: number }>('解约加盟', {
  steps: ['head', 'staff'],
  detail({ type, about: { employeeIds, oldDeptId, newDeptId }, showData }) {
    const names = { oldDeptName: showData.解约加盟店, empName: showData.解约加盟店东, newDeptName: showData.人员解约去向 }
    const ids = { oldDeptId, newDeptId, directorId: levelOf(oldDeptId, 2)?.managerId, processId: processOf(type).id }
    return { showData: { cancellationData: { ...names, ...ids, employeeIds: employeeIds.join() } } }
  },
  passed({ about }) {
    for (const id of about.employeeIds) move(id, about.newDeptId)
  },
})

application<{ pictures: string[] }>('宝妈申请', {
  steps: ['head'],
  detail({ applyEmployeeId, about }) {
    const employee = employees.get(applyEmployeeId)!
    const { phoneNumber, gender, birthday, joinDate, employeeDept, masterId } = employee
    const place = { dept: deptName(employeeDept), masterName: nameOf(masterId), leaderName: leaderOf(employee)?.name }
    return { detailList: { phoneNumber, gender, birthday, joinDate, ...place, pictureUrlList: about.pictures } }
  },
  passed({ applyEmployeeId }) {
    const employee = employees.get(applyEmployeeId)
    if (employee) employee.babyMom = 1
  },
})

application('人脸审批', {
  steps: ['head'],
  passed({ applyEmployeeId }, now) {
    const employee = employees.get(applyEmployeeId)
    if (employee) employee.faceTime = timeText(now)
  },
})

application('租售中心认证', { steps: ['head', 'head'], passed: ({ applyEmployeeId }) => become(applyEmployeeId, 8) })
application('渠道经纪人入职', { steps: ['head'] })

function move(employeeId: number, deptId: number): void {
  const employee = employees.get(employeeId)
  const dept = departments.get(deptId)
  if (employee && dept) Object.assign(employee, { employeeDept: dept.id, cityId: dept.cityId })
}

function become(employeeId: number, type: EmployeeType): void {
  const employee = employees.get(employeeId)
  if (employee) Object.assign(employee, { type, roleList: [...rolesByType[type]] })
}
