/*
 * Takes what employees hand in for a week: two texts and a set of pictures, each accepted once,
 * and videos, which go through approval. reviewedWeek vets the week for all of them. The texts and
 * pictures share one record per employee and week, filled by giveOnce. A video is filed as an
 * application, and the decision arrives later as an event that sets its status and awards points
 * if it passed.
 */
import { applicationStates } from '../../../src/api/codes/approvals'
import { videoStates } from '../../../src/api/codes/targets'
import { file } from '../../common/approvals/applications'
import { ownPicture, ownPictures } from '../../common/files/files'
import { answer, newest, on, refuse, type Call } from '../../core'
import { award } from '../me/points'
import { askedWeek, sundayOf, weekIn } from './periods'
import { weekTargetOf } from './progress'
import { videos, weekReviews, type WeekReview } from './targets'

const longestText = 100
const mostPictures = 6

const reviewOf = (employeeId: number, week: string) => weekReviews.find((one) => one.employeeId === employeeId && one.week === week)

/** The week that something is handed in for: one that has begun, and has a target. */
function reviewedWeek(call: Call, field: string): string {
  // The day sent is turned into its Monday before the comparison, so a later day of the running
  // week is accepted.
  const week = weekIn(call.need(field))
  if (week > call.today) refuse('该周还未开始')
  return weekTargetOf(call.me.id, week) ? week : refuse('该周还没有周目标')
}

function giveOnce<Part extends 'punish' | 'pictures' | 'summary'>(call: Call, field: string, part: Part, value: WeekReview[Part]): void {
  const employeeId = call.me.id
  const week = reviewedWeek(call, field)
  // Whichever part comes first creates the record and the others fill it later. In a new record
  // the part is still unset, so the check below lets it through.
  const review = reviewOf(employeeId, week) ?? weekReviews.add({ employeeId, week })
  if (review[part]) refuse('该周已提交过，不能修改')
  review[part] = value
}

function sentText(call: Call, field: string, missing: string): string {
  const text = call.need(field, missing)
  // Spreading counts code points, so a character that takes two UTF-16 units counts once.
  return [...text].length > longestText ? refuse(`最多${longestText}个字`) : text
}

answer({
  getTargetPunish(call) {
    const review = reviewOf(call.me.id, askedWeek(call))
    return { punish: review?.punish, summary: review?.summary, fileList: review?.pictures?.map((url) => ({ url })) }
  },

  saveWeekTargetPunish: (call) => giveOnce(call, 'startTime', 'punish', sentText(call, 'punish', '请填写未完成兑现')),

  saveSummary: (call) => giveOnce(call, 'startTime', 'summary', sentText(call, 'summary', '请填写周总结')),

  updatePunishFile(call) {
    const pictures = ownPictures(call, call.list('fileId'))
    if (!pictures.length || pictures.length > mostPictures) refuse(`请上传1至${mostPictures}张图片`)
    giveOnce(call, 'startDate', 'pictures', pictures)
  },

  uploadTiktokTask(call) {
    const week = reviewedWeek(call, 'startDate')
    const sunday = sundayOf(week)
    const fileId = call.number('fileId')
    const url = ownPicture(call, fileId)
    const showData = { 任务: '拍摄抖音', 目标周: `${week} 至 ${sunday}` }
    // Filed once the week is accepted and before the video is stored, because the video must carry
    // the application's id for the decision to find it.
    const { id: applicationId } = file('抖音任务审批', call.me, { about: { url }, showData }, call.now)
    // Keeps the day inside the week. For a week from Monday the 6th to Sunday the 12th, an upload
    // on the 8th keeps the 8th, and one on the 15th gets the 12th.
    const day = call.today < sunday ? call.today : sunday
    videos.add({ employeeId: call.me.id, week, fileId, url, status: videoStates.inReview, createTime: call.moment, day, applicationId })
  },

  getTiktokTaskListForAgent(call) {
    const week = askedWeek(call)
    return videos
      .where((one) => one.employeeId === call.me.id && one.week === week)
      .sort(newest('createTime'))
      .map(({ fileId, url, status, createTime }) => ({ fileId, url, status, createTime }))
  },
})

on('application.decided', ({ application, now }) => {
  const video = videos.find(({ applicationId }) => applicationId === application.id)
  if (!video) return
  // Any outcome other than passed marks the video as refused. Applications without a video have
  // already been passed over above.
  video.status = application.status === applicationStates.passed ? videoStates.passed : videoStates.refused
  if (video.status === videoStates.passed) award(video.employeeId, '拍视频', now)
})
