/*
 * Defines the steps in which an estate is edited, each with the rules that must hold before saving
 * and the body that is sent. The basic step is written out by hand because it draws its own
 * fields, while stepOf derives the other three from their rows, so that fields, demands and sent
 * facts can't diverge. Rules and bodies read the working copy that the steps share and don't
 * change it. A body holds the facts of its own step alone, which is what leaves the others
 * untouched on the server.
 */
import type { Data } from '@/api'
import { about, type Rule } from '@/controls/forms/check'
import { isFilled } from '@/runtime/text/values'
import { isChosen, shownRows, supplies, yesNo, type FactRow } from '../facts/rows'
import { isCount, isMissing, textsOf, type Texts, type WorkingCopy } from '../facts/working-copy'

/** A step that saves some facts of an estate, and leaves the others to whoever edits them. */
export interface Step {
  /** Without rows it draws its own. */
  rows?: FactRow[]
  /** What has to be filled in; false alone where no field shows it. */
  rules: (copy: WorkingCopy) => Rule[]
  /**
   * Whatever is named here gets written, so adding a fact of another step would overwrite what was
   * saved there.
   */
  body: (copy: WorkingCopy) => Data
}

export const basicStep: Step = {
  // id and areaId have no field that could show a complaint, so their rule is a bare false. The
  // site has two demands in order: first an address, and once that is there, a position on the map
  // with both coordinates.
  rules: ({ id, name, address, site, community, longitude, latitude, areaId, type }) => [
    ![id, areaId].some(isMissing),
    about('name', !isMissing(name) || '请填写小区名'),
    about('address', !isMissing(address) || '请填写小区地址'),
    about('community', !isMissing(community) || '请选择所属社区'),
    about('site', isMissing(site) ? '请选择小区地址' : ![longitude, latitude].some(isMissing) || '请在地图上标记小区位置'),
    about('type', !isMissing(type) || '请选择房屋类型'),
  ],
  // Tags and kinds go out as JSON strings, which keeps a tag such as '2,3楼' in one piece.
  body: ({ id, name, label, alias, address, administrativeAddress, site, community, type, longitude, latitude, desc, areaId }) => ({
    id,
    name,
    label: JSON.stringify(label),
    alias,
    address,
    administrativeAddress,
    site,
    community,
    type: JSON.stringify(type),
    longitude,
    latitude,
    desc,
    areaId,
  }),
}

/**
 * Cuts one closing colon, plain or full-width, so that '开发公司:' on a row to type into gives
 * 请填写开发公司.
 */
const missingText = (row: FactRow) => `请${isChosen(row) ? '选择' : '填写'}${row.label.replace(/[:：]$/, '')}`

const stepOf = (rows: FactRow[]): Step => ({
  rows,
  // Hidden rows are skipped, so nobody is asked for a field that isn't on the screen. Counts are
  // tested with isFilled, which accepts 0, and all other facts with isMissing, for which a zero is
  // no value.
  rules: (copy) => [
    !!copy.id,
    ...shownRows(rows, copy)
      .filter((row) => row.required)
      .map((row) => about(row.key, (isCount(row.key) ? isFilled(copy[row.key]) : !isMissing(copy[row.key])) || missingText(row))),
  ],
  // Unlike the rules, this takes all rows, so the parking counts are sent even while they are
  // hidden. Units such as that in '3元/吨' are cut off on the way.
  body(copy) {
    const texts = textsOf(copy)
    return { id: copy.id, ...Object.fromEntries(rows.map(({ key }) => [key, texts[key]])) }
  },
})

/**
 * Lets the rows below say just required.
 */
const required = true
/**
 * Anything but 是, also an unanswered question, hides the parking counts and with them the demand
 * for them.
 */
const withParking = ({ carport }: Texts) => carport === '是'

/**
 * Only the green area is optional here. The two counts depend on the answer to carport, which
 * therefore stands before them.
 */
export const buildingStep = stepOf([
  { key: 'buildDate', label: '建造时间', input: 'year', required },
  { key: 'close', label: '是否封闭', placeholder: '是否封闭', input: yesNo, required },
  { key: 'used', label: '是否老旧小区', placeholder: '是否老旧小区', input: yesNo, required },
  { key: 'afforest', label: '绿化面积', placeholder: '请填写绿化面积(㎡)', input: 'decimal', unit: '㎡' },
  { key: 'afforestRate', label: '绿化率', placeholder: '请填写绿化率', input: 'decimal', unit: '%', required },
  { key: 'floor', label: '占地面积', placeholder: '请填写占地面积(㎡)', input: 'decimal', unit: '㎡', required },
  { key: 'architecture', label: '建筑面积', placeholder: '请填写建筑面积(㎡)', input: 'decimal', unit: '㎡', required },
  { key: 'cubage', label: '容积率', placeholder: '请填写容积率', input: 'decimal', unit: '%', required },
  { key: 'carport', label: '是否有车位', placeholder: '是否有车位', input: yesNo, required },
  { key: 'undergroundCarport', label: '地下车位数', placeholder: '请填写地下车位数', input: 'count', required, shown: withParking },
  { key: 'floorCarport', label: '地面车位数', placeholder: '请填写地面车位数', input: 'count', required, shown: withParking },
])

/**
 * The office address alone may stay empty. The rules ask only whether a price is there; its form
 * is checked by rangeRules over these same rows.
 */
export const propertyStep = stepOf([
  { key: 'propertyName', label: '物业公司名称', placeholder: '请填写物业公司名称', required },
  { key: 'propertyPhone', label: '办公电话', placeholder: '请填写办公电话', required },
  { key: 'waterType', label: '用水类型', placeholder: '用水类型', input: supplies, required },
  { key: 'electricityType', label: '用电类型', placeholder: '用电类型', input: supplies, required },
  { key: 'waterPrice', label: '水费', placeholder: '请填写水费(如 5 或 5~10)', input: 'range', unit: '元/吨', required },
  { key: 'electricPrice', label: '电费', placeholder: '请填写电费(如 0.5 或 0.5~1.0)', input: 'range', unit: '元/度', required },
  { key: 'carportPrice', label: '车位管理费', placeholder: '请填写车位管理费', input: 'decimal', unit: '元/月', required },
  { key: 'propertyPrice', label: '物业费', placeholder: '请填写物业费(如 1.2 或 0.5~1.5)', input: 'range', unit: '元/月/㎡', required },
  { key: 'propertyAddress', label: '办公地址', placeholder: '请填写办公地址' },
  { key: 'monitoring', label: '是否有监控', placeholder: '是否有监控', input: yesNo, required },
])

/**
 * These labels end in a colon, which missingText removes. Company, acquisition date and handover
 * date are required, the other three aren't.
 */
export const developerStep = stepOf([
  { key: 'developers', label: '开发公司:', placeholder: '请填写开发公司', required },
  { key: 'itemsName', label: '项目名称:', placeholder: '请填写项目名称' },
  { key: 'addressDesc', label: '地址描述:', placeholder: '请填写地址描述' },
  { key: 'getLandDate', label: '拿地时间:', placeholder: '请填写拿地时间', required },
  { key: 'itemsDate', label: '开发时间:', placeholder: '请填写开发时间' },
  { key: 'deliveryDate', label: '交房时间:', placeholder: '请填写交房时间', required },
])
