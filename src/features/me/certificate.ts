import { api, type Data } from '@/api'
import { certificateAnswers } from '@/api/codes/careers'
import { open } from '@/runtime/navigation/stack'
import { confirm } from '@/runtime/questions'

/** Whether somebody may work full time. He is named by `employeeId` or by `idCard`. */
export const holdsCertificate = async (who: Data): Promise<boolean> =>
  (await api.needCertificate({ employeeId: '', ...who })).data === certificateAnswers.held

/** The dialog about somebody who lacks it: "您", or a name. */
export const sayUncertified = (who: string, ok: string) =>
  confirm({
    title: '未获资格证书',
    text: `${who}尚未获得独立经纪人资格证书，无法成为全职人员，请报名参加独立经纪人培训。该培训每周三周四在Vessany店开展`,
    ok,
    cancel: '不用了',
  })

/** Leads the user to the sign-up for the training, which opens with `applicant`. */
export async function offerTraining(applicant: Data): Promise<void> {
  if (await sayUncertified('您', '去报名')) open('qualificationCertificate', applicant)
}
