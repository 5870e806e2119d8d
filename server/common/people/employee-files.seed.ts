/*
 * Gives each employee, those who left included, one file with random answers; the strong point is
 * drawn from the chosen hobby, so the two ids fit together.
 */
import { employeeFiles, hobbies } from './employee-files'
import { employees } from './people'

employeeFiles.seed(({ random }) =>
  employees.all().map(({ id }) => {
    const hobby = random.pick(hobbies)
    const size = random.between(1, 5)
    return {
      employeeId: id,
      hobby: hobby.id,
      strongPoint: random.pick(hobby.strongPoints).id,
      yellowSize: size,
      shirtSize: size,
      politicalStatus: random.between(1, 3),
      educationalBackground: random.between(4, 7),
    }
  }),
)
