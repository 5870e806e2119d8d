/*
 * Serves the help questions: by type, by search, the five most opened, and one in full. Opening a
 * question counts a view and puts it into the reader's history, which the last two calls show and
 * trim.
 */
import { answer, refuse, table, type Call, type Row } from '../../../core'
import { askedCounter } from '../opinions'

/** A type's id is its place here, from 1. */
export const questionTypes = ['账号', '房源', '客源', '考勤', '审批', '交易', '商城'] as const

/** A question about using the app, with its answer. */
export interface Question extends Row {
  typeId: number
  ask: string
  /** With markup. */
  answer: string
  photos: string[]
  videos: string[]
  /** How often it was opened: the most opened ones are the hot list. */
  views: number
  haveHelp: number
  noHelp: number
}

/** A question that somebody has opened; the higher the id, the later. */
interface Visit extends Row {
  employeeId: number
  ask: string
}

export const questions = table<Question>('questions', { from: 29_110_001 })
export const questionVisits = table<Visit>('questionVisits', { from: 29_120_001 })

const historyLength = 10

const rowOf = ({ id, ask, typeId }: Question) => ({ id, ask, typeId, type: questionTypes[typeId - 1] })
const askedQuestion = (call: Call) => questions.get(call.need('id')) ?? refuse('没有这个问题')
/**
 * Reversed because rows come in the order they were added, and the history shows the latest first.
 */
const historyOf = (employeeId: number) => questionVisits.where((one) => one.employeeId === employeeId).reverse()
const fileMap = (urls: string[]) => (urls.length ? { fileList: urls.map((url) => ({ url })) } : null)

/**
 * Opening a question again removes its old visit and adds a new one, which moves it to the top.
 * With ten other visits stored, nine are kept and the oldest goes, so the new one makes ten again.
 */
function remember(employeeId: number, ask: string): void {
  const earlier = historyOf(employeeId)
  const kept = earlier.filter((visit) => visit.ask !== ask).slice(0, historyLength - 1)
  for (const visit of earlier) if (!kept.includes(visit)) questionVisits.remove(visit.id)
  questionVisits.add({ employeeId, ask })
}

answer({
  getAllAskType: () => questionTypes.map((type, index) => ({ id: index + 1, type })),
  getAssistantAnswerATopFive: () =>
    questions
      .all()
      .sort((one, other) => other.views - one.views)
      .slice(0, 5)
      .map(rowOf),
  getAssistantAskAForAgent(call) {
    const [words, typeId] = [call.text('ask'), call.number('typeId')]
    // A `typeId` of 0 means no choice of type and searches them all.
    return questions.where((one) => one.ask.includes(words) && (!typeId || one.typeId === typeId)).map(rowOf)
  },
  getSameTypeAsk: (call) => questions.where((one) => one.typeId === call.number('typeId') && one.id !== call.number('askId')).map(rowOf),

  getAssistantAnswerAForAgent(call) {
    const question = askedQuestion(call)
    question.views++
    remember(call.me.id, question.ask)
    return { ...rowOf(question), answer: question.answer, photoMap: fileMap(question.photos), videoMap: fileMap(question.videos) }
  },
  updateHelp(call) {
    // The opinion is checked first, so an unknown one is refused before a count changes.
    const counter = askedCounter(call, 'flag')
    askedQuestion(call)[counter]++
  },

  getAccessHistoryListForAgent: (call) => historyOf(call.me.id).map(({ id, ask }) => ({ id, ask })),
  deleteAccessHistory(call) {
    // The loop runs over the caller's own visits, so ids of somebody else's have no effect.
    const ids = call.listIn('idList').map(Number)
    for (const { id } of historyOf(call.me.id)) if (ids.includes(id)) questionVisits.remove(id)
  },
})
