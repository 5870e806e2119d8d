/*
 * Lists the inspection pages by path together with the parameters each is opened with. An array
 * stands for several openings of one page, such as one for each tab. Most take their listing from
 * the samples, picked by the step its inspection has reached.
 */
import { mainAgent } from '../../../server/common/seeding/accounts'
import { openDays } from '../../../server/features/listing/listing-records'
import { atStep } from '../../../test/inspection-samples'
import type { Openings } from '../../../test/openings'

/**
 * `params` is a function, so the sample is looked up when a page is opened and not when this
 * module loads. `more` is spread last and can therefore replace the default name, as the furniture
 * page does.
 */
const house = (step: number, more = {}) => ({ params: () => ({ houseId: atStep(step).id, name: '春熙阁3栋-1单元-1202', ...more }) })

const poster = {
  estateName: '春熙阁',
  ridgepole: '3栋/1单元/1202',
  propertyNo: 'CD0050041',
  areaName: '锦江区',
  plateName: '春熙路',
  address: '地址：锦江区春熙阁3栋1单元1202',
  sellPrice: 268,
  unitPrice: 20_938,
  houseMoudle: '3室2厅2卫',
  direction: '南北',
  decoration: '精装',
  coveredArea: '128㎡',
  employee: '林晓雨:  13800001005',
  employeeName: '林晓雨',
  employeePhone: '13800001005',
  empTeamDeptName: '春熙一队',
  comment: '户型方正南北通透，采光好视野开阔，业主诚心出手，看房方便，周边商超和公交都在步行范围内。',
  time: '2026-05-23 13:00 至 16:00',
}

const folder = '/pages/houseInspection'

export default {
  [`${folder}/houseInspection`]: [house(0), ...[1, 2, 3, 5].map((current) => house(10, { current }))],
  [`${folder}/interfunction/interfunction`]: house(10),
  [`${folder}/interfunction/list`]: house(10),
  [`${folder}/interfunction/furnitureAndHouseholdAppliances`]: house(10, { name: '春熙阁', roomno: '3栋-1单元-1202' }),
  [`${folder}/interfunction/houseInspectionPublicity`]: {},
  [`${folder}/houseGrade/houseGrade`]: [{}, house(40, { houseName: '春熙阁', houseNo: 'CD0050075' })],
  [`${folder}/createPricingReport/createPricingReport`]: house(10),
  [`${folder}/houseBeautification/houseBeautification`]: house(50, { employeeId: mainAgent }),
  [`${folder}/serviceFollowUp/serviceFollowUp`]: {
    // Both ids are read from the same record, so they belong together. At least two open days must
    // be seeded, or index 1 has nothing.
    params: () => ({ openHouseId: openDays.all()[1]!.id, houseId: openDays.all()[1]!.houseId }),
  },
  [`${folder}/houseShare/promotionalMaterial`]: house(60, poster),
  [`${folder}/houseShare/index`]: [1, 4, 5].map((current) => house(60, { ...poster, current })),
} satisfies Openings
