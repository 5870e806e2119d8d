import { ref, type Ref } from 'vue'
import { usePages } from '@/controls/lists/load'
import type { Topic } from '@/runtime/changes'
import { useScreen } from '@/runtime/navigation/screen'
import { confirm } from '@/runtime/questions'
import type { MatchFilter } from './filters'
import { houseKinds, type HouseFace, type HouseKind, type HouseRow } from './houses'

/** A row keeps its kind, since it stays in sight until those of the other tab have come. */
export type House = HouseRow & { kind: HouseKind; face: HouseFace }

/** The matches or the intentions of the screen's customer. Search and filter hold for both kinds of houses. */
export function useHouses(list: 'matches' | 'intentions', { filter = ref({}), changed }: { filter?: Ref<MatchFilter>; changed?: Topic }) {
  const { customerId = '' } = useScreen().options
  const current = ref(0)
  const keyword = ref('')

  const pages = usePages<House>(
    async (page, _, words) => {
      const kind = houseKinds[current.value]!
      const search = words && { searchCondition: words }
      const { data } = await kind[list].load({ ...page, customerId, ...search, ...filter.value })
      return { ...data, list: data?.list?.map((row) => ({ ...row, kind, face: kind[list].face(row) })) }
    },
    { pageSize: 10, watch: [current, filter], changed, search: keyword },
  )

  /** Once the user has agreed: the house as it is listed by then, or the tapped one, where others have taken its place. */
  async function confirmed(tapped: House, question: string): Promise<House | undefined> {
    if (!(await confirm(question))) return undefined
    return pages.rows.find(({ id, kind }) => id === tapped.id && kind === tapped.kind) ?? tapped
  }

  return { customerId, current, keyword, pages, confirmed }
}
