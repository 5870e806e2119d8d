/*
 * Offers fixed goal templates and keeps what an employee writes for them, looked up by employee,
 * template and year. getEmployeeTarget lays the stored record over its template, setEmployeeTarget
 * creates or rewrites it, and finishTarget closes it to further changes.
 */
import { finishFlags, personalTargetTypes } from '../../../src/api/codes/targets'
import { answer, refuse, type Call } from '../../core'
import { personalTargets } from './targets'

/**
 * templateId is the position in this list plus one and is stored with each target, so a new
 * template belongs at the end. Inserting or reordering would attach saved targets to other texts.
 */
const templates = (
  [
    [personalTargetTypes.year, '业绩目标', '全年完成业绩60万', '每月成交一套二手房、两套租房'],
    [personalTargetTypes.year, '成长目标', '年底前成为五星经纪人', '每周工分不低于15分，参加每期培训'],
    [personalTargetTypes.year, '生活目标', '带家人旅行一次', '每月存下2000元，国庆出发'],
    [personalTargetTypes.month, '每月成交目标', '每月成交两单', '每月带看不少于20次'],
    [personalTargetTypes.week, '每周学习目标', '每周熟悉一个小区', '周二踩盘，周五向同事讲盘'],
    [personalTargetTypes.day, '每日跟进目标', '每天跟进五位客户', '上午十点前打完电话并写好跟进'],
  ] as const
).map(([type, targetName, targetExample, planExample], index) => ({ templateId: index + 1, type, targetName, targetExample, planExample }))

const askedYear = (call: Call) => call.number('date') || call.now.getFullYear()

/**
 * Templates for a month, a week or a day are also looked up by year, so their text holds for the
 * whole year.
 */
const targetFor = (call: Call, templateId: number) =>
  personalTargets.find((one) => one.employeeId === call.me.id && one.templateId === templateId && one.year === askedYear(call))

answer({
  getEmployeeTarget: (call) =>
    templates
      .filter(({ type }) => call.number('type') === personalTargetTypes.all || call.number('type') === type)
      .map((template) => {
        // Without a record the empty object leaves targetId, target and plan undefined, and
        // finishFlag falls back to open.
        const { id: targetId, target, plan, updateTime, finishFlag = finishFlags.open } = targetFor(call, template.templateId) ?? {}
        return { ...template, targetId, target, plan, updateTime, finishFlag }
      }),

  setEmployeeTarget(call) {
    const { templateId } = templates.find((one) => one.templateId === call.number('templateId')) ?? refuse('没有这项目标')
    const written = { plan: call.need('plan', '计划不能为空'), target: call.need('target', '目标不能为空'), updateTime: call.moment }
    const stored = targetFor(call, templateId)
    if (stored?.finishFlag === finishFlags.finished) refuse('目标已完成，不能再修改')
    if (stored) Object.assign(stored, written)
    else personalTargets.add({ employeeId: call.me.id, templateId, year: askedYear(call), finishFlag: finishFlags.open, ...written })
  },

  finishTarget(call) {
    const target = personalTargets.get(call.need('targetId'))
    // An unknown id and somebody else's target get the same answer, since undefined differs from
    // the caller's id as well.
    if (target?.employeeId !== call.me.id) refuse('没有这项目标')
    target.finishFlag = finishFlags.finished
  },
})
