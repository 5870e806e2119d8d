import type { Content } from '../../../src/runtime/chat/types'
import type { Employee } from '../../common/people/people'
import { listings } from '../../common/records/listings'
import { picture } from '../../core'
import { here } from '../../core/pictures'
import { houseCard, text } from './chat-showcase'

/** What there is to be found in the history of a chat. */

const rooms = ['客厅', '主卧', '厨房', '卫生间', '次卧', '阳台']

const photo = (room: string, name: string): Content => ({
  type: 'TIMImageElem',
  payload: { uuid: `seed-${name}`, imageInfoArray: [{ url: picture('room', name, room), width: 600, height: 450 }] },
})
const film = (name: string): Content => ({
  type: 'TIMVideoFileElem',
  payload: { remoteVideoUrl: `${here}/films/${name}.mp4`, videoSecond: 4 },
})
const paper = (fileName: string, fileSize: number): Content => ({
  type: 'TIMFileElem',
  payload: { fileUrl: `${here}/papers/${fileName}`, fileName, fileSize },
})

/** The two months before this one, each with a text, seven pictures and videos, a file and a listing; `own` is the reader's. */
export function earlierMessages(now: Date): { content: Content; time: Date; own: boolean }[] {
  const forSale = listings.where((one) => one.tradeType === '出售')
  const months = [
    { ago: 2, words: '云栖苑那套的备用钥匙放在物业前台', file: paper('业主委托书.pdf', 96_300) },
    { ago: 1, words: '新上的这套做完保洁了，照片和视频发给你', file: paper('小区成交记录.pdf', 1_240_000) },
  ]
  return months.flatMap(({ ago, words, file }) =>
    [
      text(words),
      ...rooms.map((room, index) => photo(room, `chat-${ago}-${index}`)),
      film(`chat-${ago}`),
      file,
      houseCard(forSale[ago]!),
    ].map((content, index) => ({
      content,
      time: new Date(now.getFullYear(), now.getMonth() - ago, 10 + index, 15, 20),
      own: index % 3 === 2,
    })),
  )
}

/** Texts that call one of three people, all three, and the whole group. */
export function mentions(people: Employee[]): (Content & { atUserList: string[] })[] {
  const calling = (called: Pick<Employee, 'imId' | 'name'>[], words: string) => ({
    ...text(`${called.map(({ name }) => `@${name} `).join('')}${words}`),
    atUserList: called.map(({ imId }) => imId),
  })
  return [
    calling(people.slice(0, 1), '你那套三居的钥匙还在店里吗？'),
    calling(people, '周六的联合带看你们三位一起去'),
    calling([{ imId: '__kImSDK_MesssageAtALL__', name: '所有人' }], '有新上的房源记得发到群里'),
  ]
}
