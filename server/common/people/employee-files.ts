/*
 * Keeps what employees answered about themselves and serves it next to their entry data, together
 * with the hobbies and strong points to choose from. Files point to employees by employeeId and
 * hold option ids, not names.
 */
import { answerRequest, refuse, table, type Row } from '../../core'
import { employees } from './people'

/** What an employee said of himself when he joined, as the ids of the options. */
interface EmployeeFile extends Row {
  employeeId: number
  hobby: number
  strongPoint: number
  yellowSize: number
  shirtSize: number
  politicalStatus: number
  educationalBackground: number
  /** All that he answered, with the pictures of his honours. */
  questionnaire?: { answers: Record<string, string>; honours: string[] }
}

export const employeeFiles = table<EmployeeFile>('employeeFiles', { from: 790_001 })

export const hobbies = Object.entries({
  运动: ['篮球', '羽毛球', '跑步', '游泳'],
  音乐: ['唱歌', '吉他', '钢琴'],
  书画: ['书法', '国画', '素描'],
  摄影: ['人像', '风光', '短视频'],
  棋牌: ['象棋', '围棋', '桥牌'],
}).map(([name, points], index) => {
  // Ids follow the order of the entries: 音乐 comes second and gets 2, its strong points 201, 202
  // and 203. Inserting a hobby in the middle would change the meaning of stored ids.
  const id = index + 1
  return { id, name, strongPoints: points.map((point, place) => ({ id: id * 100 + place + 1, name: point })) }
})

answerRequest({
  employeeFile(call) {
    const { id, name, employeeNo, joinDate } = employees.get(call.need('empId')) ?? refuse('没有这位员工')
    // Without a file everything here is undefined, so the answer still has the name and an empty
    // education list. The file's own id is dropped, as it is not the employee's.
    const { id: _, questionnaire: __, educationalBackground, ...said } = employeeFiles.find((one) => one.employeeId === id) ?? {}
    return {
      entryInfo: { employeeNo, joinDate },
      employeeInfo: { name, ...said },
      applicationEmployeeExperienceList: [],
      applicationEmployeeEducationList: educationalBackground ? [{ educationalBackground }] : [],
      excellentExperience: [],
    }
  },
  getHobbyList: () => hobbies.map(({ id, name }) => ({ id, name })),
  acquireSpecialFeatures: (call) => hobbies.find(({ id }) => id === call.number('hobbyId'))?.strongPoints ?? [],
})
