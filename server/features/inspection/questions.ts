/** Under each headline its questions; the options of a question run from the best to the worst. */
const questionnaire: Record<string, [question: string, ...options: string[]][]> = {
  价格优势: [
    ['挂牌价与同小区成交价相比如何？', '低于成交均价', '与成交均价持平', '高于成交均价'],
    ['业主的议价空间有多大？', '5%以上', '2%至5%', '基本不议价'],
  ],
  业主配合: [
    ['业主的出售意愿如何？', '急售', '诚心出售', '试探行情'],
    ['看房是否方便？', '有钥匙，随时可看', '提前预约即可', '很难约到'],
    ['业主能否及时签约？', '随时可签', '一周内可签', '人在外地，时间不定'],
  ],
  产权状况: [
    ['房屋是否有抵押？', '无抵押', '有抵押，业主可自行解押', '需要买方协助解押'],
    ['税费情况如何？', '满五唯一', '满二', '不满二'],
  ],
  房屋品质: [
    ['户型和采光如何？', '方正通透，采光好', '一般', '有明显缺陷'],
    ['装修保养如何？', '可拎包入住', '需要局部翻新', '需要重新装修'],
    ['周边是否有嫌恶设施？', '没有', '有，但影响不大', '有，影响明显'],
  ],
}

/** Ten questions make 100. */
const points = [10, 6, 2]

/**
 * Ids come from the position across all headlines, so inserting or moving a question renumbers the
 * later ones and shifts what stored option ids mean. The third question has id 3 and its options
 * are 30, 31 and 32, worth 10, 6 and 2. A fourth option would find no entry in points.
 */
export const questions = Object.entries(questionnaire)
  .flatMap(([headline, asked]) => asked.map(([text, ...options]) => ({ headline, text, options })))
  .map(({ options, ...question }, index) => ({
    ...question,
    id: index + 1,
    options: options.map((text, place) => ({ id: (index + 1) * 10 + place, text, score: points[place]! })),
  }))

/** The level that the chosen options come to, and the points under each headline. */
export function gradeOf(optionIds: number[]) {
  // Filtering the options by the ids sent means that a repeated id counts once, an unknown id adds
  // nothing, and the answers follow the questionnaire's order.
  const chosen = questions.flatMap(({ headline, text, options }) =>
    options.filter(({ id }) => optionIds.includes(id)).map(({ score, text: answer }) => ({ headline, score, said: text + answer })),
  )
  const scoreOf = (answers: typeof chosen) => answers.reduce((sum, { score }) => sum + score, 0)
  // A headline without a chosen option still gets its entry, with score 0 and an empty context.
  const levelReason = Object.keys(questionnaire).map((headline) => {
    const answers = chosen.filter((one) => one.headline === headline)
    return { headline, score: scoreOf(answers), context: answers.map(({ said }) => said).join('\n') }
  })
  const total = scoreOf(chosen)
  // Both bounds belong to the better level: five best and five middle answers make 50 + 30 = 80,
  // an A级, while ten middle ones make 60, a B级.
  return { level: total >= 80 ? 'A级' : total >= 55 ? 'B级' : 'C级', levelReason } as const
}
