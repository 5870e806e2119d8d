/*
 * Takes in and removes the video of a listing. A video is a media row whose videoUrl is not empty,
 * so both requests find it through videosOf.
 */
import { keepFile } from '../../common/files/files'
import { answer, answerPath, doing, picture, refuse } from '../../core'
import { askedListing } from './listing-detail'
import { houseMedia, mediaOf } from './listing-records'
import { addMedia } from './listing-work'
import { worksOn } from './listing.view'

const videosOf = (houseId: number) => mediaOf(houseId).filter(({ videoUrl }) => videoUrl)

/** A listing has one video: a new one takes the place of the old. */
answerPath('POST /second/houseResource/uploadHouseVideo', (call) => {
  const listing = askedListing(call)
  // Checked before keepFile, so that a file of another type is not kept.
  if (!call.files[0]?.type.startsWith('video/')) refuse('请选择视频文件')
  const { url } = keepFile(call)
  // Has to run before addMedia, or the new video would be removed with the old.
  for (const { id } of videosOf(listing.id)) houseMedia.remove(id)
  addMedia(listing, '视频', picture('room', `${listing.id}-v`), doing(call), url)
})

answer({
  removeHouseVideo(call) {
    const listing = askedListing(call)
    const videos = videosOf(listing.id)
    if (!videos.length) refuse('暂无视频信息！')
    // For a caller who does not work on the listing, one video by somebody else is enough to
    // refuse the whole request.
    if (!worksOn(listing, call.me) && videos.some(({ employeeId }) => employeeId !== call.me.id)) refuse('只能删除自己上传的视频')
    for (const { id } of videos) houseMedia.remove(id)
  },
})
