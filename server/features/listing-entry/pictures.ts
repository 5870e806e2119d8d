/*
 * Takes in a listing's pictures and panoramas and keeps its cover consistent. Pictures are
 * houseMedia records tied to a listing, and several records may share one photoUrl, since the
 * cover has its own beside the room's. The handlers that add, retype, delete or choose a picture
 * finish with settleCover, which reads the records as they are by then and mends coverUrl and the
 * cover record.
 */
import { keepFile } from '../../common/files/files'
import { listings, type HouseListing } from '../../common/records/listings'
import { answer, doing, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { houseMedia, mediaOf, type HouseMedia } from '../listing/listing-records'
import { addMedia } from '../listing/listing-work'
import { worksOn } from '../listing/listing.view'

const cover = '封面图'
const picturesOf = ({ id }: HouseListing) => mediaOf(id).filter((one) => !one.videoUrl)
const isCover = (picture: HouseMedia) => picture.subCategoryCnName === cover

/** A listing that has pictures has one of them as its cover, which is a record of its own beside that of its room. */
function settleCover(listing: HouseListing): void {
  const pictures = picturesOf(listing)
  // Keeps the present cover while its picture still exists, else takes the first one; with no
  // pictures left coverUrl becomes empty.
  const shown = pictures.find((one) => one.photoUrl === listing.coverUrl) ?? pictures[0]
  listing.coverUrl = shown?.photoUrl ?? ''
  if (shown && !pictures.some(isCover)) houseMedia.add({ ...shown, id: undefined, subCategoryCnName: cover })
}

/** A former cover that no room has stays among the other pictures. */
function makeCover(listing: HouseListing, url: string): void {
  const pictures = picturesOf(listing)
  if (!pictures.some((one) => one.photoUrl === url)) refuse('该图片不属于这套房源')
  for (const former of pictures.filter((one) => isCover(one) && one.photoUrl !== url)) {
    // If a living room picture A was the cover and B is chosen, A's cover record goes and its room
    // record stays. Were the cover record A's only one, removing it would lose the picture, so it
    // is relabelled.
    if (pictures.some((one) => !isCover(one) && one.photoUrl === former.photoUrl)) houseMedia.remove(former.id)
    else former.subCategoryCnName = '其他'
  }
  // settleCover picks the picture by coverUrl, so this has to be set before the call.
  listing.coverUrl = url
  settleCover(listing)
}

function addPicture(call: Call, file: Call['files'][number] | undefined): void {
  const listing = askedListing(call)
  if (file && !file.type.startsWith('image/')) refuse('只能上传图片')
  addMedia(listing, call.need('type', '请先选择图片类型'), keepFile(call, file).url, doing(call))
  settleCover(listing)
}

function bytesOf(base64: string): Uint8Array {
  try {
    // atob gives one character per byte and throws on malformed base64, which is turned into a
    // refusal.
    return Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0))
  } catch {
    refuse('图片格式错误')
  }
}

const askedPicture = (call: Call) => houseMedia.get(call.number('fileId')) ?? refuse('该图片不存在或已被删除')

/** The panoramas that came with a request. */
export function sentPanorama(call: Call): HouseListing['panorama'] {
  const views = call.listIn<{ front: string } | null>('panorama')
  return views.map((view) => (typeof view?.front === 'string' ? view : refuse('全景图格式错误')))
}

answer({
  uploadHouseImage: (call) => addPicture(call, call.files[0]),
  uploadHouseNoWatermarkImage: (call) =>
    addPicture(call, { field: 'imgBase64', name: 'shared.jpg', type: 'image/jpeg', bytes: bytesOf(call.need('imgBase64')) }),

  updateHouseImage: (call) => makeCover(askedListing(call), call.need('url')),

  updateHouseImageType(call) {
    const [listing, picture] = [askedListing(call), askedPicture(call)]
    if (picture.houseId !== listing.id) refuse('该图片不属于这套房源')
    picture.subCategoryCnName = call.need('type', '请先选择图片类型')
    // Retyping the only cover record leaves the listing without one; settleCover then adds a new
    // one.
    settleCover(listing)
  },

  /** The file goes, and so every record of it. */
  deleteServerPhotoFile(call) {
    const picture = askedPicture(call)
    const listing = listings.the(picture.houseId)
    if (picture.employeeId !== call.me.id && !worksOn(listing, call.me)) refuse('只能删除自己上传的图片')
    for (const same of mediaOf(listing.id).filter((one) => one.photoUrl === picture.photoUrl)) houseMedia.remove(same.id)
    settleCover(listing)
  },

  /** Adds to the panoramas that the listing has. */
  savePanorama(call) {
    const listing = askedListing(call)
    // Views are matched by front, so sending a stored one again adds nothing.
    listing.panorama.push(...sentPanorama(call).filter(({ front }) => !listing.panorama.some((known) => known.front === front)))
  },
})
