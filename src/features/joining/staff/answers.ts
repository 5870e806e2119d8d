import { messageOf } from '@/api'
import { storedFiles, type Tile } from '@/controls/media/tiles'
import { highSchool } from '@/store/employee-options'

/** The code of a fixed choice is a text; hobbies and strong points keep the ids that their lists gave. */
export type Code = string | number

/** Something to be proud of. `had` is "1" or "0" once it is answered. */
interface Honour {
  had: Code | null
  text: string
  pictures: Tile[]
}

const noHonour = (had: Honour['had']): Honour => ({ had, text: '', pictures: [] })
const blank = '' as Code

export const emptyAnswers = () => ({
  info: {
    idCardFront: blank,
    idCardBack: blank,
    currentResidence: '',
    email: '',
    houseStartTime: '',
    height: '',
    weight: '',
    yellowSize: blank,
    shirtSize: blank,
    myopicEye: blank,
    hobby: blank,
    strong_point: blank,
    politicalStatus: blank,
    maritalStatus: blank,
    childrenCondition: blank,
    emergencyContactConnect: undefined as string | undefined,
    emergencyContact: '',
    emergencyContactPhone: '',
  },
  education: { educationalBackground: blank, schoolName: '', major: '' },
  honours: { soldiers: noHonour(''), officialCertificate: noHonour(null), skillCertificate: noHonour(null) },
  /** Addresses of the ID card's pictures. */
  card: { front: '', back: '' },
  /** Ids of the honours' pictures, in the order in which they went out. */
  uploaded: [] as number[],
})
type Answers = ReturnType<typeof emptyAnswers>

export const hasStudied = ({ education }: Answers) => Number(education.educationalBackground) > highSchool

/** What is sent. Questions that aren't shown go out empty, whatever was typed there before. */
export function questionnaireOf(answers: Answers) {
  const { info, education, honours, uploaded } = answers
  const shown = Object.values(honours).filter(({ had }) => had === '1')
  const kept = shown.flatMap(({ pictures }) => storedFiles(pictures).map(({ id }) => id))
  const said = Object.entries(honours).flatMap(([name, { had, text }]) => [
    [name, had],
    [`${name}Text`, had === '1' ? text : ''],
  ])
  return {
    questionEmpInfoDto: info,
    questionEmpEducationDto: hasStudied(answers) ? education : { ...education, schoolName: '', major: '' },
    questionEmpExcellentDto: { ...Object.fromEntries(said), excellentCertificate: uploaded.filter((id) => kept.includes(id)) },
  }
}

/** The server lists all that it misses: "email:请填写邮箱,height:请填写身高". */
export const firstComplaint = (error: unknown): string => messageOf(error).split(',')[0]!.split(':').at(-1)!

export const isEmail = (text: string) => /^[\w.-]+@[a-z\d]+(-[a-z\d]+)?(\.[a-z\d]+(-[a-z\d]+)?)*\.[a-z]{2,4}$/i.test(text)
