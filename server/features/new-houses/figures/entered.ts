/*
 * Takes in and hands back the figures that staff enter by hand: visits and deals for each day and
 * platform, and the stock of each building type. Both ways of saving check the whole list first
 * and write afterwards, so a refused row leaves the stored data as it was. `refuse` ends the
 * request, which is why it can stand where a value is expected.
 */
import { management } from '../../../../src/api/codes/type-groups'
import type { FieldOf } from '../../../../src/api/requests'
import { answer, refuse, type Call } from '../../../core'
import { padded } from '../../../core/time'
import {
  askedProject,
  isStaffOf,
  newHouses,
  platformDays,
  platformDaysOf,
  platforms,
  volumes,
  type PlatformDay,
  type Volume,
} from '../new-houses'

export const platformsOf = (cityId: number) => platforms.where((one) => one.cityId === cityId)

/**
 * Management may write for any project, others only for one whose staff they belong to.
 */
function mustKeep(newHouseId: number, { me }: Call): void {
  if (!management.includes(me.type) && !isStaffOf(newHouseId, me.id)) refuse('只有该楼盘的客发人员可以填写数据')
}

/**
 * Text that is no number becomes NaN, fails the comparison and is refused along with negatives.
 */
const amount = (value: unknown): number => (Number(value) >= 0 ? Number(value) : refuse('数据不能小于0'))
/**
 * Runs `amount` first, so -1 gets the message about negatives and 2.5 the one about whole numbers.
 */
const whole = (value: unknown): number => (Number.isInteger(amount(value)) ? Number(value) : refuse('套数和组数须为整数'))

const savedDay = (newHouseId: number, date: string) => platformDaysOf(newHouseId).filter((one) => one.date === date)

/** A day is entered once, and from then on changed by the ids of its rows. */
function saveDay(call: Call<FieldOf<'saveNewHousePlatFormData'>>): void {
  const rows = call.listIn<Partial<PlatformDay>>('param')
  // The first row decides project and date for the entire list.
  const project = newHouses.get(rows[0]?.newHouseId) ?? refuse('没有可提交的数据')
  const date = padded(rows[0]!.date ?? '') || refuse('请选择日期')
  mustKeep(project.id, call)
  // Both sides are padded dates, so comparing text finds a future day.
  if (date > call.today) refuse('请选择正确的时间')
  const saved = savedDay(project.id, date)
  const changes = rows.map(({ id, newHousePlatformId, visitCount, dealCount }) => {
    const platform = platformsOf(project.cityId).find((one) => one.id === newHousePlatformId) ?? refuse('该平台不存在')
    const stored = saved.find((one) => one.newHousePlatformId === platform.id)
    // A row without an id would be a second entry for a platform that already has one that day.
    if (stored && !id) refuse('该日期的数据已录入，请在列表中修改')
    // `stored` is looked up under the submitted date, so an id from another day doesn't match it.
    if (id && id !== stored?.id) refuse('已录入的数据不能改到其他日期')
    return { stored, values: { newHousePlatformId: platform.id, visitCount: whole(visitCount), dealCount: whole(dealCount) } }
  })
  const signed = { employeeId: call.me.id, submitTime: call.moment }
  for (const { stored, values } of changes) {
    if (stored) Object.assign(stored, values, signed)
    else platformDays.add({ newHouseId: project.id, date, ...values, ...signed })
  }
}

answer({ saveNewHousePlatFormData: saveDay }, { sealedRefusals: true })

answer({
  getNewHousePlatformByCityId: (call) =>
    platformsOf(call.cityId).map(({ id, name }) => ({ newHousePlatformId: id, newHousePlatformName: name })),

  getNewHousePlatFormDataByDay(call) {
    const project = call.text('date') ? askedProject(call) : undefined
    // Without a date the reply is the bare list of platforms, ready for a new entry.
    const saved = project ? savedDay(project.id, call.day('date')) : []
    return platformsOf(project?.cityId ?? call.cityId).map(({ id, name }) => ({
      newHousePlatformId: id,
      newHousePlatformName: name,
      ...saved.find((one) => one.newHousePlatformId === id),
    }))
  },

  getBuildTypeCount: (call) => volumes.where((one) => one.newHouseId === call.number('newHouseId')),

  updateBuildTypeCount(call) {
    const changes = call.listIn<Volume>('newHouseVolumeList').map(({ id, total, onSale, left, averge, value }) => {
      const stored = volumes.get(id) ?? refuse('该产品类型不存在')
      // Checked for each row, since the rows may belong to different projects.
      mustKeep(stored.newHouseId, call)
      return {
        stored,
        values: { total: whole(total), onSale: whole(onSale), left: whole(left), averge: amount(averge), value: amount(value) },
      }
    })
    for (const { stored, values } of changes) Object.assign(stored, values)
  },
})
