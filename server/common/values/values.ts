import type { FieldOf } from '../../../src/api/requests'
import { answer, answerRequest, type Call } from '../../core'
import { valueLists } from './value-lists'

interface Value {
  label: string
  value: string
  parameterValueId: number
}

let made: Map<string, Value[]> | undefined

/** Made when first asked for: by then every feature has said what it adds. */
const lists = () =>
  (made ??= new Map(
    Object.entries(valueLists()).map(([code, labels], list) => [
      code,
      labels.map((label, index) => ({ label, value: label, parameterValueId: 10_001 + list * 100 + index })),
    ]),
  ))

/** The entries of one value list, in the order in which screens offer them. */
export const valuesOf = (code: string): Value[] => lists().get(code) ?? []

const asked = (call: Call<FieldOf<'getParameterByCode1'>>) => valuesOf(call.need('soleCode'))

answerRequest({ getAllParameter: () => Object.fromEntries(lists()), getParameterByCode: asked })
answer({ getParameterByCode: asked, getParameterByCode1: asked })
