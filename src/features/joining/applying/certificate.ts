import { api, messageOf } from '@/api'
import { holdsCertificate, offerTraining } from '@/features/me'
import { useScreen } from '@/runtime/navigation/screen'
import { mask } from '@/runtime/questions/mask'
import { toast } from '@/runtime/questions/notices'
import { report } from '@/runtime/report'
import { named, type Named } from './lists'

/** What the sign-up for the training is opened with. */
type Trainee = {
  idCard: string
  telPhone: string
  name: string
  deptId: Named['id'] | undefined
  masterId: Named['id'] | undefined
}

/** The certificate that full-time work needs, for whoever stands in the form at the moment. */
export function useCertificate(trainee: () => Trainee) {
  const screen = useScreen()
  const subject = () => {
    const { idCard, deptId } = trainee()
    return idCard && deptId ? `${idCard} ${deptId}` : ''
  }
  const isHeld = () => holdsCertificate({ idCard: trainee().idCard, deptId: trainee().deptId })

  let offering = false
  async function offer() {
    if (offering || !screen.visible.value) return
    offering = true
    await offerTraining(trainee())
    offering = false
  }

  /** Leads to the training as soon as it is known to be needed, before the rest is filled in. */
  async function lookAhead(): Promise<void> {
    const asked = subject()
    if (asked && !(await isHeld()) && asked === subject()) void offer()
  }

  /** Whether the application may go on. Without an ID number or a department it may, as far as the form's own rules, which miss them. */
  async function allows(lacking?: string): Promise<boolean> {
    if (!subject()) return true
    const uncover = mask()
    try {
      if (await isHeld()) return true
      if (lacking) toast(lacking)
      void offer()
    } catch (error) {
      report(error)
      toast(messageOf(error))
    } finally {
      uncover()
    }
    return false
  }

  return { lookAhead, allows }
}

/** Who brought the applicant to the training, and so stays his recruiter. */
export async function recruiterOfTraining(idCard: string): Promise<Named | undefined> {
  const reply = await api.selectCertificateMaster({ idCard }).catch(report)
  return named(reply?.data?.name, reply?.data?.id)
}
