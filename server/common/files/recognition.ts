/*
 * Makes up what a property certificate or a business licence says, from the random source that
 * `readable` returns for a request. Certificates are stored as rows, which can also be typed in by
 * hand and are listed by house. Licences are worked out anew for each request and not stored here.
 */
import { answer, answerPath, table, type Random, type Row } from '../../core'
import { readable } from '../people/persons'
import { streets } from '../places/city-plan'
import { person } from '../seeding/names'
import { keepFile } from './files'

/** A property certificate on file. */
export interface Certificate extends Row {
  certificateNumber: string
  location: string
  obligee?: string
  usage?: string
  buildingArea: string
  photoId: number
  url: string
  /** The listing, once it is known. */
  houseId: number
}

export const certificates = table<Certificate>('certificates', { from: 710_001 })

answer({
  recognizeEstateCertificationByFile(call) {
    const { file, random } = readable(call)
    // The values are drawn in the order of the fields, so moving or adding a draw changes those
    // after it. Floor 12 and room 3 give 1203 in the location, and a draw of 8950 gives an area of
    // "89.50". `id` and `url` are taken out because the reply carries them under longer names.
    const { id, url, ...read } = certificates.add({
      certificateNumber: `川（${random.between(2016, 2024)}）成都市不动产权第${random.between(1_000_000, 9_999_999)}号`,
      location: `成都市${random.pick(streets)}${random.between(1, 300)}号${random.between(1, 12)}栋${random.between(1, 4)}单元${random.between(2, 30)}0${random.between(1, 6)}`,
      obligee: person(random).name,
      usage: '住宅',
      buildingArea: (random.between(5500, 16_000) / 100).toFixed(2),
      photoId: file.id,
      url: file.url,
      houseId: call.number('houseId'),
    })
    return { ...read, propertyCertificateId: id, propertyCertificateUrl: url }
  },

  /** What the user read himself, where the picture could not be recognised. */
  updateRecognizeEstateCertification: (call) =>
    certificates.add({
      certificateNumber: call.need('certificateNumber', '请输入产权证号'),
      location: call.text('location'),
      obligee: call.text('obligee'),
      usage: call.text('usage'),
      buildingArea: call.text('buildingArea'),
      photoId: call.number('photoId'),
      url: call.text('url'),
      houseId: call.number('houseId'),
    }).id,

  // Several certificates may belong to one house, since nothing here replaces an earlier row.
  getPropertyCertificateListByHouseId(call) {
    const houseId = call.number('houseId')
    return certificates
      .where((one) => one.houseId === houseId)
      .map(({ id, certificateNumber, url, location, buildingArea }) => ({
        propertyCertificateId: id,
        certificateNumber,
        url,
        location,
        buildingArea,
      }))
  },
})

// Only the file name decides: `Blurred.jpg` is no invoice, `a.jpg` is one. `keepFile` runs first
// and refuses a request without a file, so `files[0]` exists by the time its name is read.
answerPath('POST /system/file/uploadFileAndCheckWhetherIsInvoice', (call) => ({
  ...keepFile(call),
  whetherIsInvoice: !/blurred/i.test(call.files[0]!.name),
}))

/** What a business licence says. The same picture always belongs to the same company. */
export function readLicence(random: Random) {
  // One person gives both names: the company's is his without its first character, so 王小明 leads to
  // 成都小明房产经纪有限公司.
  const { name } = person(random)
  // Months 1 to 9 behind a fixed zero and days 10 to 28 keep two digits each and exist in every
  // month, as in 2019-03-14.
  const started = `${random.between(2012, 2023)}-0${random.between(1, 9)}-${random.between(10, 28)}`
  return {
    creditCode: `91510100MA6${random.between(1_000_000, 9_999_999)}X`,
    companyName: `成都${name.slice(1)}房产经纪有限公司`,
    registeredCapital: '50万元',
    companyType: '有限责任公司（自然人独资）',
    establishDate: started,
    legal: name,
    businessTerm: `${started}至长期`,
    natureBusiness: '房地产经纪；房屋租赁；信息咨询服务',
    place: `成都市${random.pick(streets)}${random.between(1, 300)}号`,
  }
}
export type Licence = ReturnType<typeof readLicence>

answerPath('POST /user/employee/businessLicenseVerification', (call) => readLicence(readable(call).random), { anyone: true })
