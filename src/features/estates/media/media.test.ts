/*
 * Checks how the media editor keeps a draft and saves it: `panoramaState` in a table, the rest on
 * a simulated phone. Changes gather in the draft, and the server's media are compared before and
 * after 保存. Saving has two halves, the set of files and the panorama, and the tests make one of
 * them fail or leave it unneeded.
 */
import { expect, test } from 'vitest'
import { restoreStack, saveStack } from '@/runtime/navigation/stack'
import { estateMedia, estates, mediaOfEstate, picturesOf } from '../../../../server/features/estates/estates'
import { startPhone, type Phone } from '../../../../test/phone'
import { draftOf, panoramaState, type MediaDraft } from './media'

/**
 * The loaded cover gets no id in the draft, while `newCover` has one; by this `panoramaState`
 * tells a new upload from the old picture.
 */
const loaded = { photoUrl: null, videoUrl: null, aerialPhotography: [{ id: 1, url: 'https://a', picture: 'old.jpg' }] }
const newCover = [{ id: 9, url: 'new.jpg' }]

// Each change is laid over the loaded draft. A new link alone keeps the cover without an id, hence
// `oldCover`. A new cover with the link " " is `incomplete`, not `removed`: the link is trimmed to
// nothing, but the cover's id is looked at first.
test.each<[Partial<MediaDraft>, string]>([
  [{}, 'untouched'],
  [{ panoramaCover: newCover }, 'changed'],
  [{ link: 'https://b' }, 'oldCover'],
  [{ link: '' }, 'removed'],
  [{ panoramaCover: [], link: '' }, 'removed'],
  [{ panoramaCover: [] }, 'incomplete'],
  [{ panoramaCover: newCover, link: ' ' }, 'incomplete'],
])('a panorama with %j is %s', (change, state) => {
  expect(panoramaState({ ...draftOf(loaded), ...change }, loaded)).toBe(state)
})

const photo = () => new File(['x'], 'a.gif', { type: 'image/gif' })
const estateId = () => estates.all()[0]!.id

async function editing(): Promise<Phone> {
  const phone = await startPhone({ as: '1005' })
  phone.open('picAndVideoManage', { estateId: estateId() })
  await phone.tap('编辑')
  return phone
}

/**
 * `place` tells which 添加 is tapped. The wait at the end matters, since saving leaves out files
 * that are still waiting.
 */
async function add(phone: Phone, place: number, file: File) {
  await phone.tap('添加', place)
  await phone.pick('相册', [file])
  await phone.idle()
}

test('changes wait for 保存, which keeps categories, covers, the panorama and what a colleague added meanwhile', async () => {
  const phone = await editing()
  // A copy, so that the later comparison is with the video as it was before saving.
  const video = { ...mediaOfEstate(estateId()).find(({ remark }) => remark === '视频')! }
  await phone.tap('删除', 0)
  await phone.tap('确定')
  await add(phone, 1, photo())
  // One picture is removed and one added, yet the server still has its five: nothing is sent
  // before 保存.
  expect(picturesOf(estateId())).toHaveLength(5)
  // The draft has to come through the stack's saved form, with its removal and its uploaded file.
  restoreStack(saveStack())
  await phone.idle()
  phone.back()
  await phone.tap('继续填写')

  // Added while the editor is open, so the draft doesn't know it. `saveMedia` loads the estate
  // afresh and applies the user's changes to that: five less one, plus the colleague's and the new
  // one, make six.
  estateMedia.add({ estateId: estateId(), remark: '效果图', fileId: 1, fileUrl: 'colleague.jpg' })
  await phone.tap('保存')
  await phone.until(() => !phone.screen?.endsWith('picAndVideoManage'), 'it has closed')

  expect(picturesOf(estateId()).map(({ remark }) => remark)).toEqual(['实景图', '鸟瞰图', '总平图', '效果图', '效果图', '实景图'])
  expect(mediaOfEstate(estateId())).toContainEqual(video)
  expect(phone.requests('saveAerialPhotographyRecord')).toEqual([])
})

test('it stays open until both halves are saved, and a second try doubles nothing', async () => {
  const phone = await editing()
  await add(phone, 0, photo())
  await phone.tap('删除')
  await phone.tap('确定')
  await add(phone, 2, photo())
  // The pictures are saved all the same, as neither half stops the other. The refusal has no words
  // of its own, so the editor's message shows.
  phone.refuse('saveAerialPhotographyRecord', '')
  await phone.tap('保存')
  await phone.sees('全景图信息保存失败！')

  phone.mend('saveAerialPhotographyRecord')
  await phone.tap('保存')
  await phone.until(() => !phone.screen?.endsWith('picAndVideoManage'), 'it has closed')
  // Five and the new one. On the second try its file id is already among the stored ones, so it
  // isn't added again.
  expect(picturesOf(estateId())).toHaveLength(6)
  expect(mediaOfEstate(estateId()).filter(({ remark }) => remark === '全景图')).toMatchObject([
    { fileUrl: expect.stringContaining('/files/') },
  ])
})

test('a large video is sent with a warning, and a new cover goes as its file id', async () => {
  const phone = await editing()
  await phone.tap('视频')
  // The upload is held so that the warning must appear while it is under way. For the same reason
  // `added` is awaited only after `arrive()`; earlier it would wait for a phone that can't settle.
  const arrive = phone.hold('/system/file/uploadFile')
  const added = add(phone, -1, Object.defineProperty(new File(['x'], 'a.mp4'), 'size', { value: 560_920_509 }))
  await phone.sees('文件超过500M')
  arrive()
  await added
  await phone.sees('视频(2)')

  await phone.tap('播放视频', 0)
  await phone.tap('设置封面图')
  await phone.pick('相册', [photo()])
  await phone.sees('操作成功！')
  await phone.tap('保存')
  await phone.until(
    () =>
      !!mediaOfEstate(estateId())
        .find(({ remark }) => remark === '视频')
        ?.coverUrl?.includes('/files/'),
    'the cover is saved',
  )
})

test('nothing can be edited before the media have loaded', async () => {
  const phone = await startPhone({ as: '1005' })
  phone.refuse('getEstateDetailInfoByEstateId', '')
  phone.open('picAndVideoManage', { estateId: estateId() })
  await phone.sees('小区详情获取失败！')
  // The draft and the comparison in `panoramaState` both start from the loaded media, so without
  // them there is nothing to edit or save.
  expect(phone.text).not.toMatch(/编辑|保存/)
})
