/*
 * Lets an employee read and change his own profile: personal fields, nickname, ID card pictures,
 * badge photos and the registered face. The handlers write straight to `call.me`, so the next read
 * shows the change. Faces have an order: registering sets `faceTime`, and a comparison is refused
 * until that is there.
 */
import { cardSides } from '../../../src/api/codes/careers'
import { keepFile } from '../../common/files/files'
import type { Employee } from '../../common/people/people'
import { factsOf } from '../../common/people/profile'
import { answer, answerPath, emit, refuse } from '../../core'

declare module '../../core/events' {
  interface Events {
    /** A photo showed the face that he has registered. */
    'face.matched': { employeeId: number; now: Date }
  }
}

/**
 * Serves both ways: these fields are sent to the form, and only these are taken from it. Adding
 * one here lets employees change it themselves.
 */
const personalFields = [
  'gender',
  'nationality',
  'nativePlace',
  'education',
  'email',
  'size',
  'shirtSize',
  'motto',
  'idCard',
] as const satisfies (keyof Employee)[]

answer({
  loginMessage: (call) => ({
    ...factsOf(call.me),
    name: call.me.name,
    photoUrl: call.me.photoUrl,
    birthday: call.me.birthday,
    pwd: call.me.password ? 1 : 0,
  }),

  findEmployeeMessages({ me }) {
    const { idCardFrontImg, idCardBackImg } = me
    return { idCardFrontImg, idCardBackImg, ...Object.fromEntries(personalFields.map((field) => [field, me[field] ?? ''])) }
  },

  /** Takes any of the personal fields, or one side of the ID card. */
  improveInformation(call) {
    // A file decides what the request is about: with one, only that side of the card is stored and
    // fields sent along are ignored.
    if (call.files.length) {
      const { url } = keepFile(call)
      call.me[call.number('idCardType') === cardSides.back ? 'idCardBackImg' : 'idCardFrontImg'] = url
      return url
    }
    // A field that the form leaves out keeps its value, while one that is sent replaces it.
    for (const field of personalFields) if (field in call.data) Object.assign(call.me, { [field]: call.text(field) })
  },

  updateEmployee(call) {
    call.me.nickName = call.need('nickName', '请输入花名')
  },

  getNoWatermarkFigure: ({ me }) => (me.badge ? [me.badge] : []),

  getMyIdCard: ({ me }) => ({ frontUrl: me.idCardFrontImg ?? '', backUrl: me.idCardBackImg ?? '' }),

  whetherFace: ({ me }) => me.faceTime && `${me.faceTime} 录入人脸`,
})

/** In the order of their `type`, from 1. */
const badgePictures = ['url', 'workPhoto', 'squarePhoto'] as const

answerPath('POST /user/user/updateEmpPhoto', (call) => {
  // Types count from 1 and the list from 0, so 2 gives `workPhoto`. Anything below 1 is taken as
  // 1, and 4 finds nothing and is refused before the file is kept.
  const kind = badgePictures[Math.max(1, call.number('type')) - 1] ?? refuse('没有这种照片')
  const { url } = keepFile(call)
  // The other pictures of the badge stay as they are.
  call.me.badge = { ...call.me.badge, [kind]: url }
  // The first kind is also the photo that the rest of the profile shows.
  if (kind === 'url') call.me.photoUrl = url
  return url
})

answerPath('POST /user/workAttendance/registerFace', (call) => {
  // A face is registered once; a second attempt would otherwise replace the first.
  if (call.me.faceTime) refuse('人脸已录入，如要修改请联系管理员')
  keepFile(call)
  call.me.faceTime = call.moment
})

answerPath('POST /user/workAttendance/faceContrast', (call) => {
  if (!call.me.faceTime) refuse('请先录入人脸')
  if (/blurred/i.test(call.files[0]?.name ?? '')) refuse('人脸对比不通过，请重新拍摄')
  const photo = keepFile(call)
  emit('face.matched', { employeeId: call.me.id, now: call.now })
  return photo
})
