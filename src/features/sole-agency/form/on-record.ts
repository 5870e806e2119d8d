import { api, messageOf } from '@/api'
import type { Certificate } from '@/controls/papers/certificates'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { listIn } from '@/runtime/text/lists'
import type { Value } from '@/runtime/text/values'
import type { HousePapers, Owner } from './form'

/** The form can be filled in without what is on record: a failure is said, and gives nothing. */
async function orNothing<T>(asked: Promise<{ data: T[] | null }>, otherwise?: string): Promise<T[] | undefined> {
  try {
    return (await asked).data ?? []
  } catch (error) {
    report(error)
    toast(messageOf(error, otherwise))
    return undefined
  }
}

export async function houseOwnerInfo(houseId: Value): Promise<Owner[] | undefined> {
  const owners = await orNothing(api.houseOwnerInfo({ houseId }))
  return owners?.map(({ landlordName, phone, idCard, frontUrl }) => ({
    landlordName: landlordName ?? '',
    phone: phone ?? '',
    idCard: idCard ?? '',
    frontUrl: frontUrl ?? '',
  }))
}

export const getPropertyList = (houseId: Value): Promise<Certificate[] | undefined> =>
  orNothing(api.getPropertyCertificateListByHouseId({ houseId }), '产权信息获取失败！')

/** The addresses in the JSON text of a list of pictures. */
export const picturesIn = (text: string | null | undefined): string[] => listIn(text).filter((one) => typeof one === 'string')

const getLandlord = (houseId: number) =>
  api.getLandlordByHouseId({ houseId }).then(
    ({ data }) => data,
    (error: unknown) => void report(error),
  )

/** Those papers of a house that are on record. The area of its certificate counts before the listing's `square`. */
export async function papersOnRecord(houseId: number, tell: (text: string) => void, square?: Value): Promise<Partial<HousePapers>> {
  const [owners, certificates, landlord] = await Promise.all([houseOwnerInfo(houseId), getPropertyList(houseId), getLandlord(houseId)])
  if (landlord && owners && certificates) tell('已存在信息您补全即可！')
  const area = certificates?.[0]?.buildingArea || square
  const authorizationUrlList = picturesIn(landlord?.authorizationUrl)
  return {
    ...(owners?.length && { idcardFontList: owners }),
    ...(certificates?.length && { propertyList: certificates }),
    ...(area && { area }),
    ...(landlord?.landlordIdCardUrl && { landlordIdCardUrl: landlord.landlordIdCardUrl }),
    ...(authorizationUrlList.length && { authorizationUrlList }),
  }
}
