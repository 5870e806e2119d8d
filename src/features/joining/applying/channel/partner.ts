import { reactive, watch } from 'vue'
import { api, type Data, type Reply } from '@/api'
import { upload, uploadForReply } from '@/api/uploads'
import { photograph } from '@/controls/papers/photograph'
import { submit } from '@/controls/saving/submit'
import { files } from '@/runtime/media/files'
import { onUnload } from '@/runtime/navigation/screen'
import { mask } from '@/runtime/questions/mask'
import { emptyCard, filledFrom } from '../applicant'
import type { Named, Recruiter } from '../lists'

export const emptyPartnerForm = (phoneNumber: string) => ({
  city: undefined as Named | undefined,
  shortName: '',
  recruiter: undefined as Recruiter | undefined,
  card: emptyCard(),
  phoneNumber,
})
type PartnerForm = ReturnType<typeof emptyPartnerForm>

const unreadLicence = () => ({
  creditCode: '',
  companyName: '',
  /** Nothing where the photo didn't tell, unlike one whom somebody has emptied. */
  legal: null as string | null,
  registeredCapital: '',
  companyType: '',
  establishDate: '',
  businessTerm: '',
  natureBusiness: '',
  place: '',
})

/** The photo of a business licence, which goes out with the application itself. */
export function useLicence() {
  const licence = reactive({
    photo: undefined as File | undefined,
    address: '',
    /** Stands for the photo that was read, in the form. */
    kept: '',
    facts: unreadLicence(),
  })

  function show(photo?: File) {
    if (licence.address) URL.revokeObjectURL(licence.address)
    Object.assign(licence, { photo, address: photo ? URL.createObjectURL(photo) : '' })
  }
  onUnload(show)

  function forget() {
    show()
    Object.assign(licence, { kept: '', facts: unreadLicence() })
  }

  const read = submit(
    async (photo: File) => {
      const facts = await upload<Data | null>('user/employee/businessLicenseVerification', photo, { field: 'filePath', reads: true })
      return { facts, kept: await files.keep(photo).catch(() => '') }
    },
    {
      busy: '上传中',
      holds: true,
      then({ facts, kept }) {
        Object.assign(licence, { kept, facts: filledFrom(unreadLicence(), { ...facts, legal: facts?.legal || null }) })
      },
    },
  )

  /** After a restart of the app, only the text is there. */
  watch(
    () => licence.kept,
    async (kept) => {
      const photo = await files.kept(kept)
      if (photo && !licence.photo) show(photo)
    },
  )

  /** A photo that is to be read is kept only when it could be. */
  async function take(toBeRead: boolean) {
    const photo = await photograph()
    if (!photo) return
    show(photo)
    if (!toBeRead) setTimeout(mask('营业执照识别中'), 1000)
    else if (!(await read(photo))) forget()
  }

  return { licence, take, forget }
}

/** Files the application with what only one of the two forms has. */
export function fileApplication(form: PartnerForm, photo: File | undefined, own: Data): Promise<Reply> {
  const { frontUrl: fontUrl, backUrl, name, idCard, gender, nationality } = form.card
  const { phoneNumber, city, recruiter } = form
  const person = { name, legalName: name, idCard, gender, nationality, phoneNumber, legalPhone: Number(phoneNumber), fontUrl, backUrl }
  const fields = { ...person, recruitId: recruiter?.id ?? '', cityId: city?.id, internalCompanyId: '', ...own }
  return uploadForReply('user/department/channelDeptAdd', photo, { field: 'filePath', form: fields })
}

/** Has the contract drawn up for whoever was accepted. */
export const startContract = ({ city, phoneNumber }: PartnerForm, employee: unknown) =>
  api.ChannelFranchiseeContractSigning({ employee, cityId: city?.id, phoneNumber, needCityId: true })
