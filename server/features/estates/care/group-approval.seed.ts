/*
 * Gives each seeded group in review the application that belongs to that state, filed a day before
 * now by the head of its department. It uses the same filing as a real request, so both carry the
 * same details.
 */
import { groupStates } from '../../../../src/api/codes/estates'
import { applications, draftOf } from '../../../common/approvals/applications'
import { headOf } from '../../../common/people/people'
import { addDays, timeText } from '../../../core'
import { ridgepolePlates } from '../estates'
import { filingOf, groupApproval } from './group-approval'

applications.seedMore('estates', ({ now }) =>
  ridgepolePlates
    .where(({ status }) => status === groupStates.inReview)
    .map((group) => {
      // Each group seeded in review must belong to a department with a head.
      const applicant = headOf(group.deptId3)!
      return draftOf(groupApproval, applicant, filingOf(group, applicant), timeText(addDays(now, -1)))
    }),
)
