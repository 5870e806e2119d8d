import { opinions } from '../../../src/api/codes/services'
import { own, refuse, type Call } from '../../core'

const counters = { [opinions.helpful]: 'haveHelp', [opinions.notHelpful]: 'noHelp' } as const

/** The count that goes up by a reader's opinion, which comes under `field`. */
export const askedCounter = (call: Call, field: string) => own(counters, call.text(field)) ?? refuse('请选择是否有帮助')
