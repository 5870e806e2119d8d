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

/** What is on file now, with what was added and removed in `edited` since it was loaded as `known`: colleagues add papers, too. */
export function withEdits(latest: Attachments, known: Attachments, edited: Attachments): Attachments {
  function merged<T>(listOf: (papers: Attachments) => T[], keyOf: (one: T) => string) {
    const keysOf = (papers: Attachments) => new Set(listOf(papers).map(keyOf))
    const [before, after, now] = [keysOf(known), keysOf(edited), keysOf(latest)]
    const kept = listOf(latest).filter((one) => after.has(keyOf(one)) || !before.has(keyOf(one)))
    return [...kept, ...listOf(edited).filter((one) => !before.has(keyOf(one)) && !now.has(keyOf(one)))]
  }
  return {
    imageList: merged(({ imageList }) => imageList, String),
    certificateList: merged(
      ({ certificateList }) => certificateList,
      ({ id }) => String(id),
    ),
  }
}

export const saveAttachments = (id: Value, { certificateList, imageList }: Attachments) =>
  request.saveAttachment({
    id,
    propertyCertificateUrl: JSON.stringify(imageList),
    propertyCertificateId: '',
    propertyCertificateIds: certificateList.map((certificate) => certificate.id),
  })
