import { messageOf } from '@/api'
import { recognise, type Recognised } from '@/api/uploads'
import { confirm } from '@/runtime/questions'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { isGiven, type Value } from '@/runtime/text/values'

/** What only some forms want to know of a certificate. */
export type FurtherFact = 'obligee' | 'buildingArea' | 'usage'

/** A property certificate of a form. It has an id once the server has it on file. */
export interface Certificate {
  propertyCertificateId: Value
  certificateNumber: string | null
  url: string | null
  /** Of the file, where the picture could not be read. */
  photoId?: Value
  location: string | null
  obligee?: string | null
  buildingArea?: Value
  usage?: string | null
}

export const emptyCertificate = (further: FurtherFact[] = []): Certificate => ({
  propertyCertificateId: '',
  certificateNumber: '',
  url: '',
  location: '',
  ...Object.fromEntries(further.map((fact) => [fact, ''])),
})

export const isCompleteCertificate = ({ propertyCertificateId, certificateNumber, url, location }: Certificate): boolean =>
  [propertyCertificateId, certificateNumber, url, location].every(isGiven)

type Answer = Omit<Certificate, 'url'> & { propertyCertificateUrl: string | null }

/** Has a picture read. One that can't be read is kept as a file if the user wants to complete it by hand. */
export async function recogniseCertificate(picture: File): Promise<Recognised<Certificate>> {
  let uncover = mask('识别中，请稍等...', { holds: true })
  let byHand = false
  async function keepUnread() {
    uncover()
    byHand = await confirm({ title: '是否手动补全', text: '此次识别失败是否重新上传', cancel: '再次上传', ok: '手动补全' })
    uncover = mask('正在处理', { holds: true })
    return byHand
  }
  try {
    const { fields, file } = await recognise<Answer>('system/ocr/recognizeEstateCertificationByFile', picture, { keepUnread })
    if (fields === undefined) return { file }
    const { propertyCertificateUrl: url, ...facts } = fields
    return { fields: { ...facts, url } }
  } catch (error) {
    report(error)
    toast(byHand ? messageOf(error, '操作失败！') : '产权证信息识别失败，请重新上传')
    return {}
  } finally {
    uncover()
  }
}
