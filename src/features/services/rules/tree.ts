import { api } from '@/api'
import { told } from '@/controls/lists/load'

export interface RuleNode {
  id: number | string
  title: string | null
  /** A group, whose children are loaded when it is tapped. */
  isList?: boolean | null
  children?: RuleNode[] | null
}

/** What lies in a group; without one, the top level. */
export const loadLevel = async (searchName: string, id: RuleNode['id'] = ''): Promise<RuleNode[]> =>
  (await told(api.getRuleList({ searchName, id }))).data ?? []
