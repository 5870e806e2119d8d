import { addressOf, type RouteName } from '@/runtime/navigation/names'
import { openLink, type Params } from '@/runtime/navigation/stack'
import { toast } from '@/runtime/questions/notices'
import { isAgency } from '../texts'

/** Where the message of a colleague or a customer may lead. */
const shareable: RouteName[] = ['secondDetailNew', 'rentHouse', 'newDetail', 'posterCard']

/** Opens the screen that a message of `from` names. */
export function openNamed(from: string, link: string, params?: Params): void {
  const { address } = addressOf(link)
  if (isAgency(from) || shareable.some((name) => addressOf(name).address === address)) openLink(link, params)
  else toast('无法打开该链接')
}
