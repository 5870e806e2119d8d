/*
 * Fills the chat with its first groups, messages and conversations, in that order, because each
 * step reads what the one before has stored. Messages talk in the members of the stored groups,
 * and conversations are worked out from the stored messages. Messages start as drafts whose age is
 * given in minutes before `now`; they are sorted, numbered and given a real time together at the
 * end. When an empty store is asked for there are no groups and no messages, and so no
 * conversations either.
 */
import { mainCity } from '../../../src/api/codes/places'
import { management } from '../../../src/api/codes/type-groups'
import type { Content } from '../../../src/runtime/chat/types'
import { conversations, chatGroups, chatOf, messages, messagesOf, type ChatConversation, type ChatGroup } from '../../common/chat/chat'
import type { ChatMessage } from '../../common/chat/chat-message'
import { colleagues, type Employee, employees, isFieldStaff } from '../../common/people/people'
import { customers } from '../../common/records/customers'
import { accountIds, mainAgent } from '../../common/seeding/accounts'
import { inOfficeTime } from '../../common/seeding/moments'
import { timeText, type Seeding } from '../../core'
import { earlierMessages, mentions } from './chat-earlier'
import { customerMessages, dealPoster, groupCards, officialMessages, plainKinds, reportMessages, workMessages } from './chat-showcase'
import { talks } from './chat-talk'
import { customerImId } from './chat-users'

/**
 * A message before it has a time. `minutesAgo` is taken off again when the rows are made, so it
 * must not be stored.
 */
type Draft = Content & { from: string; to: string; minutesAgo: number; atUserList?: string[] }

/**
 * In minutes, like the ages of the drafts.
 */
const day = 24 * 60
/**
 * The `@` in these ids matters: seedMessages takes a receiver with one for a group. The cast tells
 * the compiler that all six are there, which `map` by itself does not.
 */
const [company, goodNews, store, helpers, heads, exchange] = [1, 2, 3, 4, 5, 6].map((number) => `@TGS#G${number}`) as [
  string,
  string,
  string,
  string,
  string,
  string,
]
const accounts = () => accountIds.map((id) => employees.the(id))

/** Two groups of the agency, one of a store, and three that users made. */
function seedGroups({ empty }: Seeding): Omit<ChatGroup, 'id'>[] {
  if (empty) return []
  // Accounts stand first, so the first account owns the groups made from `everybody`. The Set
  // compares objects, so a person found both ways counts once if both lookups give the same
  // object.
  const everybody = [...new Set([...accounts(), ...colleagues(mainCity).slice(0, 36)])]
  const agents = everybody.filter(isFieldStaff)
  const main = employees.the(mainAgent)
  const taker = employees.the(mainAgent + 1)
  // The first of `people` becomes the owner, so the list must not be empty and its order counts.
  // Without 'group' as introduction, group-work.ts treats the group as built in.
  const make = (groupID: string, name: string, people: Employee[], introduction: ChatGroup['introduction'] = '') => ({
    groupID,
    name,
    avatar: '',
    introduction,
    ownerId: people[0]!.imId,
    members: people.map((one) => one.imId),
  })
  // The helpers are the main agent and up to eight others. With all eight that makes nine members,
  // and groups.test.ts expects ten after one newcomer.
  return [
    make(company, '成都工作群', everybody),
    make(goodNews, '成交喜报', everybody),
    make(store, '春熙加盟店', agents),
    make(helpers, '带看互助小分队', [main, ...agents.filter((one) => one !== main).slice(0, 8)], 'group'),
    make(
      heads,
      '店长周会',
      everybody.filter((one) => management.includes(one.type)),
      'group',
    ),
    // Its owner has taken it over, and so comes last.
    { ...make(exchange, '房源互通群', [...everybody.filter((one) => one !== taker).slice(0, 23), taker], 'group'), ownerId: taker.imId },
  ]
}

function seedMessages({ random, now, scale, empty }: Seeding): Omit<ChatMessage, 'id'>[] {
  if (empty) return []
  const drafts: Draft[] = []
  /** One after the other, the last of them `minutesAgo`. */
  const send = (from: string, to: string, minutesAgo: number, contents: Content[], apart = 0.5) =>
    contents.forEach((content, index) =>
      drafts.push({ ...content, from, to, minutesAgo: minutesAgo + (contents.length - 1 - index) * apart }),
    )

  const known = accounts()
  known.forEach((one, index) => {
    // The accounts form a ring: each one writes with the next, the one after that, and a colleague
    // whose id lies beyond the accounts. With five accounts or more no pair comes up twice.
    const partners = [
      known[(index + 1) % known.length]!,
      known[(index + 2) % known.length]!,
      employees.the(accountIds.at(-1)! + 20 + index),
    ]
    partners.forEach((other, number) => {
      // One chat is long enough to page through.
      const turns = number === 1 && other.id === mainAgent ? 300 * scale : 12
      // The newest line is 60 to 900 minutes old with the first partner, and up to three times
      // that with the third.
      for (const { speaker, text, minutesAgo } of talk({ random, now }, 2, turns, random.between(60, 900) * (number + 1))) {
        const [from, to] = speaker ? [one, other] : [other, one]
        send(from.imId, to.imId, minutesAgo, [{ type: 'TIMTextElem', payload: { text } }])
      }
    })
    send('administrator', one.imId, 25, officialMessages(one.id, now), day)
    send('attendance', one.imId, 2 * day, [{ type: 'TIMTextElem', payload: { text: '您昨日的考勤已统计：上班正常，下班正常。' } }])
    send('report', one.imId, day, reportMessages(), 50)
    send('work_notice', one.imId, 3 * day, workMessages(), 50)
  })
  for (const { groupID, members } of chatGroups.all()) {
    // `talk` gets the real number of talkers, not 6, so that `speaker` stays a valid index when
    // fewer are found.
    const talkers = random.some(members, 6)
    for (const { speaker, text, minutesAgo } of talk({ random, now }, talkers.length, 24, random.between(90, 900)))
      send(talkers[speaker]!, groupID, minutesAgo, [{ type: 'TIMTextElem', payload: { text } }])
  }

  // Takes the first and the fifth account, so there must be at least five.
  const [main, neighbour, writer] = [employees.the(mainAgent).imId, known[4]!.imId, known[0]!.imId]
  send(writer, company, 12, groupCards(writer))
  send('administrator', goodNews, 50, [dealPoster()])
  send(neighbour, main, 15, plainKinds())
  send(customerImId(customers.find((one) => one.employeeId === mainAgent)!.id), main, 70, customerMessages())
  // These come with a real time, which is turned into an age so that they sort in among the other
  // drafts. Each goes out twice, to the private chat and to the exchange group.
  for (const { content, time, own } of earlierMessages(now)) {
    const minutesAgo = (now.getTime() - time.getTime()) / 60_000
    send(own ? main : neighbour, own ? neighbour : main, minutesAgo, [content])
    send(own ? main : neighbour, exchange, minutesAgo, [content])
  }
  mentions(known.slice(5, 8)).forEach((mention, index) =>
    drafts.push({ ...mention, from: neighbour, to: exchange, minutesAgo: 80 - index }),
  )

  // The greatest age comes first, so rows are stored from oldest to newest. seedConversations
  // depends on this when it takes the last row of a chat for its newest message. Both directions
  // of a private chat must end in one `chat` value, which is why `chatOf` gets sender and
  // receiver.
  return drafts
    .sort((one, other) => other.minutesAgo - one.minutesAgo)
    .map(({ minutesAgo, ...message }, index) => ({
      ...message,
      ID: `seed-${index + 1}`,
      chat: message.to.includes('@') ? message.to : chatOf(message.from, `C2C${message.to}`),
      time: timeText(new Date(now.getTime() - minutesAgo * 60_000)),
    })) as Omit<ChatMessage, 'id'>[]
}

/** Who said what and when, backwards from `minutesAgo`: talks of a few minutes, some office hours apart. */
function* talk({ random, now }: Pick<Seeding, 'random' | 'now'>, speakers: number, turns: number, minutesAgo: number) {
  let left = turns
  while (left > 0) {
    const lines = random.pick(talks)
    const first = random.between(0, speakers - 1)
    for (let line = lines.length - 1; line >= 0 && left > 0; line--, left--) {
      // The age handed out is measured from the moment `inOfficeTime` returns, while the running
      // `minutesAgo` goes on unshifted.
      const said = inOfficeTime(now, -minutesAgo)
      yield { speaker: (first + line) % speakers, text: lines[line]!, minutesAgo: (now.getTime() - said.getTime()) / 60_000 }
      minutesAgo += random.between(1, 4) / 4
    }
    minutesAgo += random.between(60, day / 2)
  }
}

/** Everybody has read everything, but for the last messages of some chats. Who wrote the last one has read those before it. */
function seedConversations(): Omit<ChatConversation, 'id'>[] {
  return [...new Set(messages.all().map((one) => one.chat))].flatMap((chat) => {
    const all = messagesOf(chat)
    // There is a first message for sure, as the chats are collected from the messages themselves.
    const { from, to } = all[0]!
    const group = chatGroups.find((one) => one.groupID === chat)
    return (group?.members ?? [from, to]).map((owner) => {
      const incoming = all.filter((one) => one.from !== owner)
      // Nothing is unread for whoever wrote last. Otherwise it is three in the company group, one
      // in the good news and in chats that the administrator began, and none elsewhere.
      const unread = all.at(-1)!.from === owner ? 0 : chat === company ? 3 : chat === goodNews || from === 'administrator' ? 1 : 0
      return {
        owner,
        chat,
        conversationID: group ? `GROUP${chat}` : `C2C${owner === from ? to : from}`,
        readTo: (unread && incoming.at(-1 - unread)?.id) || all.at(-1)!.id,
        clearedTo: 0,
        ...(chat === goodNews && { muted: true as const }),
      }
    })
  })
}

chatGroups.seed(seedGroups)
messages.seed(seedMessages)
conversations.seed(seedConversations)
