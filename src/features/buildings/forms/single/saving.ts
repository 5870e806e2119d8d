import { computed, reactive, ref } from 'vue'
import type { Data } from '@/api'
import type { Failure } from '@/controls/lists/load'
import { isWaiting, storedFiles, type Tile } from '@/controls/media/tiles'
import { useDraft } from '@/controls/saving/draft'
import { useEdits } from '@/controls/saving/edits'
import { because, submit, writeFailure } from '@/controls/saving/submit'
import { useScreen } from '@/runtime/navigation/screen'
import { readEvidence, savingRecord, storedRecord, type RecordKind } from '../records'
import type { FormFieldDefinition, Values } from '../rows/definition'

interface Saving {
  /** Of a save without a photo. */
  done?: string
  failed?: string
  /** A long form keeps a draft of this name. */
  draft?: string
  /** What to say where the stored record can't be read. */
  unread?: Failure
}

/** A newer form needs no photo; one that was picked waits for 提交. */
export function useSaving(
  kind: RecordKind,
  table: FormFieldDefinition[],
  values: Values,
  request: () => Data,
  { done = '新增成功', failed = '', draft: name, unread }: Saving = {},
) {
  const { id } = useScreen().options
  const evidence = ref<Tile[]>([])
  const { record, from } = storedRecord(kind, table, id, unread)
  const draft = useDraft(name, values, { from })
  /** A stored photo is removed at once, so only a new one is input. */
  const added = computed({
    get: () => evidence.value.filter(isWaiting),
    set: (tiles) => (evidence.value = [...storedFiles(evidence.value), ...tiles]),
  })
  const photos = useEdits(reactive({ added }))
  async function fillPhoto(failure: Failure) {
    evidence.value = [...(await readEvidence(kind, { id }, failure)), ...added.value]
  }
  const photo = () => added.value[0]?.file

  const store = savingRecord(kind, id, draft)
  const save = submit(() => store(request(), photo()), {
    saves: [draft, photos],
    busy: '请稍等...',
    done: () => (photo() ? '保存成功' : done),
    failed: (error) => (photo() || failed ? because(photo() ? '保存失败' : failed)(error) : writeFailure(error, '新增失败')),
    changes: 'estates',
    back: 1,
  })
  return { evidence, record, load: draft.load, fillPhoto, save }
}
