/*
 * Seeds the estates of the rent and sale centre and then their visitors. The second seeding walks
 * over the rows of the first, so the estates have to be there before it runs. The estates lie in
 * the city of the centre's head, whose department is the only one entered in `deptIds`.
 */
import { employeeTypes } from '../../../../src/api/codes/people'
import { colleagues, employees } from '../../../common/people/people'
import { accounts } from '../../../common/seeding/accounts'
import { spread } from '../../../common/seeding/moments'
import { mobileNumber, person } from '../../../common/seeding/names'
import { estates } from '../estates'
import { centreEstates, visitors } from './centre'

/** Two pages of estates, all of the centre that the account 1009 heads; every other one has a contact agent. */
centreEstates.seed(({ random }) => {
  const head = employees.the(accounts.centreHead)
  const agents = colleagues(head.cityId).filter(({ type }) => type === employeeTypes.independentAgent)
  // An index of 4, 9, 14 and so on has no recommendation, and odd ones spread `false`, which adds
  // no `employeeId`.
  return estates
    .where(({ cityId }) => cityId === head.cityId)
    .slice(0, 26)
    .map(({ id, name }, index) => ({
      estateId: id,
      recommend: index % 5 === 4 ? '' : `租售中心常驻${name}，在小区正门设有接待点，可随时看房，并提供代管钥匙、保洁和过户服务。`,
      linkman: [
        { name: head.name, phone: head.phoneNumber },
        { name: person(random).name, phone: mobileNumber(random) },
      ],
      deptIds: [head.employeeDept],
      ...(index % 2 === 0 && { employeeId: random.pick(agents).id }),
    }))
})

// The first estate gets 26 visitors; the others get their place modulo 4, so place 3 has three and
// place 4 has none.
visitors.seed(({ random, now }) =>
  centreEstates.all().flatMap(({ estateId }, place) =>
    Array.from({ length: place ? place % 4 : 26 }, (_, index) => ({
      estateId,
      name: person(random).name,
      phone: mobileNumber(random),
      visitingTime: spread(index, now, random),
    })),
  ),
)
