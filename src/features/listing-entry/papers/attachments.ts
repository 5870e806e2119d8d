import { Refusal, request } from '@/api'
import type { Value } from '@/runtime/text/values'

export interface Attachments {
  /** The 不动产证 on file. */
  certificateList: { id: Value; url: string | null }[]
  /** Addresses of the pictures of the 产调证明. */
  imageList: string[]
}

export interface Stored {
  /** JSON text; "*" for whoever may not see the papers. */
  propertyCertificateUrl?: string | null
  propertyList?: { id?: Value; propertyCertificateId: Value; url: string | null }[] | null
}

/** Throws when the papers can't be read, since saving would then wipe them. */
export async function loadAttachments(houseId: Value): Promise<Attachments> {
  const { data } = await request.getAttachmentById({ houseId })
  const imageList = addressesIn(data?.propertyCertificateUrl || '[]')
  return {
    imageList,
    certificateList: (data?.propertyList ?? []).map(({ id, propertyCertificateId, url }) => ({ id: id ?? propertyCertificateId, url })),
  }
}

function addressesIn(text: string): string[] {
  try {
    return [...(JSON.parse(text) as string[])]
  } catch {
    throw new Refusal('', 200)
  }
}

export const saveAttachments = (id: Value, { certificateList, imageList }: Attachments) =>
  request.saveAttachment({
    id,
    propertyCertificateUrl: JSON.stringify(imageList),
    propertyCertificateId: '',
    propertyCertificateIds: certificateList.map((certificate) => certificate.id),
  })
