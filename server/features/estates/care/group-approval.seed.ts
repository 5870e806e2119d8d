import { applications, draftOf } from '../../../common/approvals/applications'
import { headOf } from '../../../common/people/people'
import { addDays, timeText } from '../../../core'
import { ridgepolePlates } from '../estates'
import { filingOf, groupApproval } from './group-approval'
import { groupState } from './groups'

applications.seedMore('estates', ({ now }) =>
  ridgepolePlates
    .where(({ status }) => status === groupState.审批中)
    .map((group) => {
      const applicant = headOf(group.deptId3)!
      return draftOf(groupApproval, applicant, filingOf(group, applicant), timeText(addDays(now, -1)))
    }),
)
