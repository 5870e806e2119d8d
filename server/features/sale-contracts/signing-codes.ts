import { signStages } from '../../../src/api/codes/contracts'
import { outsideCodes } from '../../common/outside/codes'
import { nameOf } from '../../common/people/people'
import { contracts } from '../../common/signing/contracts'
import { outside } from '../../core'
import { signApplications, type SignApplication } from './sign-applications'

const beingSigned = ({ respondStatus }: SignApplication) => respondStatus === signStages.beingSigned

const signingCode = ({ contractId, houseEmpId }: SignApplication) => ({
  text: JSON.stringify({ contractId }),
  title: contracts.the(contractId).docTitle,
  caption: `维护人${nameOf(houseEmpId)}`,
})

/** The codes that the signer holds out to a listing's maintainer who sits in on the signing. */
outside({
  title: '陪签码',
  place: 'codes',
  show: () => outsideCodes('在首页点“扫一扫”', signApplications.where(beingSigned).map(signingCode)),
})
