/*
 * Shares a project in two ways: as a mini program card to WeChat, or as a custom message in a
 * chat. `uniShare` asks for the way; for the chat it only sets `picking`, and `sendMessage`
 * follows once a conversation is known. Both read `shared()` when they run, so they use the
 * project as it is then.
 */
import type { Ref } from 'vue'
import { submit } from '@/controls/saving/submit'
import { kvImSendMsg } from '@/features/chat'
import type { Content } from '@/runtime/chat'
import { shareMiniProgram } from '@/runtime/phone/share'
import { choose } from '@/runtime/questions'
import { joined } from '@/runtime/text/values'
import { settings } from '@/settings'
import type { NewHouse } from '../project/project'

interface Shared {
  project: NewHouse
  /** As the list gave them, where the project was opened from one. */
  coverImageUrl?: string
  area?: string
  firstPicture?: string | null
}

/**
 * With `||`, an empty address falls through to the next source just like a missing one.
 */
const coverOf = ({ project, coverImageUrl, firstPicture }: Shared): string =>
  coverImageUrl ||
  project.imageList?.find(({ categoryCnName }) => categoryCnName === '封面图')?.url ||
  firstPicture ||
  settings.noHousePicture

function projectCard(shared: Shared): Content {
  const { id, name, price, minSquare, maxSquare, commissionPoint, buildTypeList, areaName, secondAreaName } = shared.project
  const area = shared.area || joined([areaName, secondAreaName], '/')
  const card = {
    minSquare,
    maxSquare,
    commissionPoint,
    houseId: id,
    title: name,
    coverImageUrl: coverOf(shared),
    price,
    area,
    buildTypeList: buildTypeList ?? [],
  }
  // The card travels as JSON text in `extension`, so its field names are part of the message
  // format.
  return { type: 'TIMCustomElem', payload: { data: 'newhouse', description: '【房源分享】', extension: JSON.stringify(card) } }
}

/** A project goes to WeChat as a card of the mini program, or into the chat that the user picks while `picking`. */
export function projectSharing(shared: () => Shared, picking: Ref<boolean>) {
  async function uniShare() {
    const way = await choose(['分享到微信', 'Domvio经纪人'], '分享')
    const { id, name } = shared().project
    // A dismissed question gives no way, and then neither branch runs.
    if (way === 'Domvio经纪人') picking.value = true
    else if (way)
      await shareMiniProgram({ title: name ?? '', path: `mainPackage/new/newDetail?newHouseId=${id}`, picture: coverOf(shared()) })
  }

  const sendMessage = submit((conversationID: string) => kvImSendMsg(conversationID, projectCard(shared())), {
    busy: '发送中',
    done: '发送成功',
  })

  return { uniShare, sendMessage }
}
