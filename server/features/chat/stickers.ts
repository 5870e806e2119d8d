/*
 * Keeps the stickers of each employee and offers the shared ones to everybody. The drawn pictures
 * are split: the first three are seeded as every account's own, the rest are shared. Both ways of
 * adding, by address and by upload, go through `add`, which turns away what the person already
 * has.
 */
import { sharedStickers } from '../../../src/api/codes/chat'
import { keepFile } from '../../common/files/files'
import { accountIds } from '../../common/seeding/accounts'
import { answerPath, answerRequest, picture, refuse, table, type Row } from '../../core'
import { stickerWords } from './chat-talk'

/** A picture that somebody keeps to answer with. */
interface Sticker extends Row {
  employeeId: number
  url: string
}

const drawn = stickerWords.map((word, index) => picture('sticker', index + 1, word))
/** Everybody has these; the others are in some sets to begin with. */
const shared = drawn.slice(3)

const stickers = table<Sticker>('stickers', { from: 840_001 })

stickers.seed(() => accountIds.flatMap((employeeId) => drawn.slice(0, 3).map((url) => ({ employeeId, url }))))

function add(employeeId: number, url: string): void {
  // Checked first, because a shared sticker has no row in the table that the next check could
  // find.
  if (shared.includes(url)) refuse('系统表情，无需添加')
  if (stickers.find((one) => one.employeeId === employeeId && one.url === url)) refuse('表情已添加')
  stickers.add({ employeeId, url })
}

answerRequest({
  // The ids of shared stickers are just their places, counted from 1, and belong to no row.
  getMyEmoji: (call) =>
    call.number('type') === sharedStickers
      ? shared.map((url, index) => ({ id: index + 1, url }))
      : stickers.where((one) => one.employeeId === call.me.id).map(({ id, url }) => ({ id, url })),
  addEmoji: (call) => add(call.me.id, call.need('url')),
  delEmoji(call) {
    // Ids that are unknown or belong to somebody else are passed over, and the rest are still
    // removed.
    for (const id of call.list('id')) if (stickers.get(id)?.employeeId === call.me.id) stickers.remove(id)
  },
})
answerPath('POST /message/TencentIM/uploadEmoji', (call) => add(call.me.id, keepFile(call).url))
