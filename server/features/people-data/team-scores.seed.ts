import { departmentTypes } from '../../../src/api/codes/people'
import { departments } from '../../common/departments/organisation'
import { weekOf } from '../../common/figures/figures'
import { exhibitionScores } from './team-scores'

/** The running week is still to be scored. */
exhibitionScores.seed(({ random, now, empty }) =>
  departments
    .where(({ deptType }) => !empty && deptType === departmentTypes.team)
    .flatMap(({ id: teamId }) => [1, 2].map((ago) => ({ teamId, week: weekOf(now, ago).from, score: random.between(5, 10) }))),
)
