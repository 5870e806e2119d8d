/*
 * Reads and changes the pictures, videos and panoramas of estates. All three live in one table and
 * are told apart by their remark, which mediaLists translates into the categories of newer screens
 * and mediaFrom translates back. Pictures and videos are replaced as a whole set, panoramas are
 * saved one by one, and a separate upload path stores a file and its picture record together.
 */
import { estateFiles } from '../../../../src/api/codes/estates'
import type { FieldOf } from '../../../../src/api/requests'
import { fileUrl, keepFile } from '../../../common/files/files'
import { answer, answerPath, refuse, type Call } from '../../../core'
import { estateMedia, estateNamed, mediaOfEstate, pictureKinds, picturesOf, type EstateMedia } from '../estates'

const ofKind = (estateId: number, kind: string) => mediaOfEstate(estateId).filter(({ remark }) => remark === kind)

/** The media as the newer screens know them: pictures are of the gate, or of the surroundings. */
export const mediaLists = (estateId: number) => ({
  photoUrl: picturesOf(estateId).map(({ fileUrl: url, fileId, remark }) => ({
    url,
    fileId: fileId!,
    categoryCnName: remark === '正门图' ? '正门' : '环境',
  })),
  videoUrl: ofKind(estateId, '视频').map(({ id, fileUrl: url, fileId, coverUrl, coverUrlId }) => ({
    id,
    url,
    fileId: fileId!,
    coverUrl,
    coverUrlId,
    categoryCnName: '视频',
  })),
  aerialPhotography: ofKind(estateId, '全景图').map(({ id, link, fileUrl: picture }) => ({ id, url: link, picture })),
})

/**
 * An id without a file ends the request here, so no record is made with an empty address.
 */
const uploaded = (id: unknown) => fileUrl(id) || refuse('文件不存在，请重新上传')

interface Sent {
  categoryCnName: string
  fileId: number
  estateId: number
  /** The file of a video's cover. */
  coverUrl: number | null
}

/** A file that the estate has already keeps its finer category, and a video its cover unless it gets another. */
function mediaFrom({ categoryCnName, fileId, estateId, coverUrl: coverUrlId }: Sent): Omit<EstateMedia, 'id'> {
  // For a file new to the estate, every category other than 视频 and 正门 becomes 实景图.
  const remark = categoryCnName === '视频' ? '视频' : categoryCnName === '正门' ? '正门图' : '实景图'
  // The id is converted so that one sent as text still matches the stored number.
  const known = mediaOfEstate(estateId).find((one) => one.fileId === Number(fileId))
  const media = known ?? { estateId, remark, fileId: Number(fileId), fileUrl: uploaded(fileId) }
  // No cover sent, or the same one again, keeps what the record has. Another cover is looked up
  // and set on a copy, leaving the stored record alone.
  return coverUrlId && coverUrlId !== known?.coverUrlId ? { ...media, coverUrlId, coverUrl: uploaded(coverUrlId) } : media
}

/** What is sent becomes the estate's whole set of pictures and videos. */
function replaceMedia(call: Call<FieldOf<'uploadEstateFile'>>): void {
  const images = call.listIn<Sent>('images')
  // An empty set has no image to name the estate, so the id then comes from the request itself. In
  // that case the old media are removed and none are added.
  const { id } = estateNamed(images[0]?.estateId ?? call.need('estateId'))
  // Has to come before the removal: mediaFrom finds the finer categories and covers in the old
  // records, and a missing file must refuse while these still exist.
  const next = images.map((image) => mediaFrom({ ...image, estateId: id }))
  for (const old of [...picturesOf(id), ...ofKind(id, '视频')]) estateMedia.remove(old.id)
  for (const media of next) estateMedia.add(media)
}

function savePanorama(call: Call<FieldOf<'saveAerialPhotographyRecord'>>): void {
  if (call.number('type') !== estateFiles) refuse('不支持该类型的全景图')
  const { id: estateId } = estateNamed(call.need('typeId'))
  const link = call.need('url', '请填写全景图链接')
  // canParse without a base accepts absolute addresses only; a bare path is refused.
  if (!URL.canParse(link)) refuse('全景图链接格式不正确')
  const panorama = { estateId, remark: '全景图', link, fileId: call.number('fileId'), fileUrl: uploaded(call.number('fileId')) }
  // Searches this estate's panoramas alone. An id that is not among them leads to a new record,
  // not to a change of another estate's.
  const known = ofKind(estateId, '全景图').find(({ id }) => id === call.number('id'))
  if (known) Object.assign(known, panorama)
  else estateMedia.add(panorama)
}

answer({
  getImagesByEstateId: (call) =>
    picturesOf(call.number('id')).map(({ id, fileUrl: address, remark }) => ({ id, fileUrl: address, remark, fileName: remark })),
  removeImageByEstateId: (call) => estateMedia.remove((estateMedia.get(call.need('id')) ?? refuse('图片不存在')).id),
  uploadEstateFile: replaceMedia,
  saveAerialPhotographyRecord: savePanorama,
})

answerPath('POST /second/estate/uploadFile', (call) => {
  const { id: estateId } = estateNamed(call.need('estateId'))
  const remark = call.text('remark')
  // Checked before keepFile, so a refused upload leaves no stored file without a record.
  if (!pictureKinds.includes(remark)) refuse('请选择图片类型')
  const file = keepFile(call)
  estateMedia.add({ estateId, remark, fileId: file.id, fileUrl: file.url })
  return file
})
