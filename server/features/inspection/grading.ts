/*
 * Grades a listing by a questionnaire. `sentAnswers` turns what was sent into one option id per
 * question, and `gradeOf` makes the level from these, either as a preview in `getLevel` or to be
 * stored.
 */
import { answer, refuse, type Call } from '../../core'
import { askedListing } from '../listing/listing-detail'
import { findingsOf, finishStep, inspectionOf } from './inspections'
import { gradeOf, questions } from './questions'

/**
 * Goes by the list of questions and not by what was sent, so answers are stored in question order
 * and extra ones drop out. A question without an answer, or with an option of another question, is
 * refused.
 */
function sentAnswers(call: Call): number[] {
  const sent = call.records('answerList')
  return questions.map(({ id, options }) => {
    const chosen = sent.find((one) => one.number('sqId') === id)?.number('sqcId')
    return options.find((option) => option.id === chosen)?.id ?? refuse('请先完成所有问题')
  })
}

answer({
  getHouseQuestion: () =>
    questions.map(({ id, text, options }) => ({
      sqId: id,
      sqText: text,
      secondQuestionOptionList: options.map((option) => ({ sqcId: option.id, sqcContext: option.text })),
    })),

  getHouseAnwserResult(call) {
    const { answers } = findingsOf(askedListing(call, 'secondHouseId'))
    return answers ? { hasMark: true, ...gradeOf(answers) } : { hasMark: false, level: null, levelReason: null }
  },

  postHouseAnwser(call) {
    const listing = askedListing(call, 'secondHouseId')
    // Read before anything is written, so an incomplete questionnaire leaves the old answers,
    // level and step.
    const answers = sentAnswers(call)
    inspectionOf(listing).answers = answers
    listing.level = gradeOf(answers).level
    finishStep(listing, 'grading')
  },

  getLevel: (call) => gradeOf(sentAnswers(call)),
})
