import { reactive, watch } from 'vue'
import { Refusal, request, type Reply } from '@/api'
import { isGiven, type Value } from '@/runtime/text/values'
import { educationalBackgroundList, politicalStatusList, sizeList, type Option } from './employee-options'
import { store } from './fields'

type Facts = Record<string, unknown>

/** What the agency keeps on an employee. Choices stand in it as the ids of their options, as numbers or texts. */
export interface EmployeeFile {
  entryInfo: Facts | null
  employeeInfo: (Facts & Partial<Record<'hobby' | 'strongPoint' | 'yellowSize' | 'shirtSize' | 'politicalStatus', Value>>) | null
  applicationEmployeeExperienceList: Facts[] | null
  applicationEmployeeEducationList: (Facts & { educationalBackground?: Value })[] | null
  excellentExperience: Facts[] | null
}

const fields = (): EmployeeFile & { hobbyList: Option[]; strongPointList: Option[] } => ({
  entryInfo: {},
  employeeInfo: {},
  applicationEmployeeExperienceList: [],
  applicationEmployeeEducationList: [],
  excellentExperience: [],
  hobbyList: [],
  strongPointList: [],
})

const nameIn = (options: Option[], id: Value) => options.find((one) => String(one.id) === String(id))?.name ?? ''
/** Without a size, the id of the first one. */
const sizeOf = (id: Value) => (isGiven(id) ? nameIn(sizeList, id) : 1)

/** The file that was loaded last, with the names of what is chosen in it. */
export const employeeFile = reactive({
  ...fields(),

  get hobby(): string {
    return nameIn(this.hobbyList, this.employeeInfo?.hobby)
  },
  get strongPoint(): string {
    return nameIn(this.strongPointList, this.employeeInfo?.strongPoint)
  },
  get politicalStatus(): string {
    return nameIn(politicalStatusList, this.employeeInfo?.politicalStatus)
  },
  /** Of the yellow work vest. */
  get yellowSize(): string | 1 {
    return sizeOf(this.employeeInfo?.yellowSize)
  },
  get shirtSize(): string | 1 {
    return sizeOf(this.employeeInfo?.shirtSize)
  },
  get educationalBackground(): string {
    return nameIn(educationalBackgroundList, this.applicationEmployeeEducationList?.[0]?.educationalBackground)
  },
})

watch(
  () => store.token,
  () => Object.assign(employeeFile, fields()),
  { flush: 'sync' },
)

/** The data of a reply. One without any is a failure, and so is one that comes after its session. */
async function dataOf<T>(asked: Promise<Reply<T | null>>): Promise<T> {
  const { token } = store
  const { data } = await asked
  if (!data || token !== store.token) throw new Refusal('', 200)
  return data
}

export async function getHobbyLists(): Promise<Option[]> {
  return (employeeFile.hobbyList = await dataOf(request.getHobbyList()))
}

/** The strong points that go with a hobby. */
export async function getAcquireSpecialFeatures({ hobbyId }: { hobbyId: Value }): Promise<Option[]> {
  return (employeeFile.strongPointList = await dataOf(request.acquireSpecialFeatures({ hobbyId: hobbyId ?? '' })))
}

/** Loads a file with the options that name its choices. When any of it fails, the file of before stays. */
export async function getEmployeeFile({ empId }: { empId: number | string }): Promise<EmployeeFile> {
  const file = await dataOf(request.employeeFile({ empId }))
  const { entryInfo, employeeInfo, applicationEmployeeExperienceList, applicationEmployeeEducationList, excellentExperience } = file
  if (!employeeInfo) throw new Refusal('', 200)
  await getHobbyLists()
  await getAcquireSpecialFeatures({ hobbyId: employeeInfo.hobby })
  Object.assign(employeeFile, {
    entryInfo,
    employeeInfo,
    applicationEmployeeExperienceList,
    applicationEmployeeEducationList,
    excellentExperience,
  })
  return file
}
