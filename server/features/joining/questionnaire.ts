import { educationalBackgroundList, highSchool, sizeList, type Option } from '../../../src/store/employee-options'
import { finishTodos, todoKinds, todos } from '../../common/approvals/todos'
import { employeeFiles, hobbies } from '../../common/people/employee-files'
import { answer, on, refuse, type Call } from '../../core'
import { ownPicture, sentPicture } from './applying/applicants'
import { dueIn } from './todos'

export const questionnaireTodo = (employeeId: number, now: Date) =>
  dueIn(3, now, { employeeId, type: todoKinds.questionnaire, content: '填写新员工问卷', pagePath: '/pages/questionnaire/questionnaire' })

on('employee.joined', ({ employee, now }) => todos.add(questionnaireTodo(employee.id, now)))

/**
 * Asked of everybody, whatever the other answers are. Each value is the message for a missing
 * answer, and the order of the keys is the order of the messages.
 */
const always = {
  idCardFront: '请上传身份证正面',
  idCardBack: '请上传身份证国徽面',
  currentResidence: '请填写现居地',
  email: '请填写邮箱',
  houseStartTime: '请选择房产服务行业开始时间',
  height: '请填写身高',
  weight: '请填写体重',
  yellowSize: '请选择小黄衣尺码',
  shirtSize: '请选择衬衫尺码',
  myopicEye: '请选择是否近视',
  hobby: '请选择爱好',
  strong_point: '请选择特长',
  politicalStatus: '请选择政治面貌',
  maritalStatus: '请选择婚姻状况',
  childrenCondition: '请选择是否有子女',
  emergencyContactConnect: '请填写与紧急联系人的关系',
  emergencyContact: '请填写紧急联系人姓名',
  emergencyContactPhone: '请填写紧急联系人电话',
  educationalBackground: '请选择最高学历',
}

/** By field, in the order of the questions: what has to be answered, given what was. */
const required = (said: Call) => ({
  ...always,
  ...(said.number('educationalBackground') > highSchool && { schoolName: '请填写毕业院校', major: '请填写专业' }),
  soldiers: '请选择是否当过兵',
  officialCertificate: '请选择是否获得过证书',
  ...(said.text('officialCertificate') === '1' && { officialCertificateText: '请填写证书说明' }),
  skillCertificate: '请选择是否有专业技能证书',
  ...(said.text('skillCertificate') === '1' && { skillCertificateText: '请填写技能证书说明' }),
})

/**
 * An id that is not in the list gives an empty name and no refusal.
 */
const nameIn = (options: Option[], id: number) => options.find((one) => one.id === id)?.name ?? ''

answer({
  questionnaireStorage(call) {
    const { me, data } = call
    const groups = [data.questionEmpInfoDto, data.questionEmpEducationDto, data.questionEmpExcellentDto]
    // The form sends its answers in three groups. They are merged into one, so if two groups held
    // the same field, the later group would win.
    const said = call.inner(Object.assign({}, ...groups))
    // What is required depends on the answers themselves: with `officialCertificate` at '1',
    // `officialCertificateText` must be there too. All gaps are reported together, such as
    // `email:请填写邮箱,height:请填写身高`.
    const missing = Object.entries(required(said)).filter(([field]) => !said.text(field))
    if (missing.length) refuse(missing.map((pair) => pair.join(':')).join(','))
    const [hobby, strongPoint] = [said.number('hobby'), said.number('strong_point')]
    // The strong point has to be one of those listed under the chosen hobby. An unknown hobby has
    // none, so it is refused here as well.
    if (!hobbies.find(({ id }) => id === hobby)?.strongPoints.some(({ id }) => id === strongPoint)) refuse('strong_point:特长与爱好不符')

    const [yellowSize, shirtSize, educationalBackground] = [
      said.number('yellowSize'),
      said.number('shirtSize'),
      said.number('educationalBackground'),
    ]
    // Only answers to questions that were really asked are kept: a school sent along with an
    // education of `highSchool` or below is dropped. `soldiersText` is optional, so it is missing
    // from `required` and has to be named here.
    const typed = said.texts([...Object.keys(required(said)), 'soldiersText'])
    const honours = said.list<number>('excellentCertificate').flatMap((id) => ownPicture(call, id) || [])
    const chosen = { hobby, strongPoint, yellowSize, shirtSize, educationalBackground, politicalStatus: said.number('politicalStatus') }
    // The earlier file goes before the new one is added, so that a second questionnaire replaces
    // the first and an employee has one file.
    employeeFiles.remove(employeeFiles.find((one) => one.employeeId === me.id)?.id)
    employeeFiles.add({ employeeId: me.id, ...chosen, questionnaire: { answers: typed, honours } })
    // The id card pictures stay as they were when no new ones were sent.
    Object.assign(me, {
      email: said.text('email'),
      size: nameIn(sizeList, yellowSize),
      shirtSize: nameIn(sizeList, shirtSize),
      education: nameIn(educationalBackgroundList, educationalBackground),
      idCardFrontImg: sentPicture(said, 'idCardFront', 'idCardFront') || me.idCardFrontImg,
      idCardBackImg: sentPicture(said, 'idCardBack', 'idCardBack') || me.idCardBackImg,
    })
  },

  updateQuestionnaireTodo: ({ me }) => finishTodos(({ employeeId, type }) => employeeId === me.id && type === todoKinds.questionnaire),
})
