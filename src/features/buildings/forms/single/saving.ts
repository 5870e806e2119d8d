import { reactive, ref, toRefs } from 'vue'
import { messageOf, type Data } from '@/api'
import { useEdits } from '@/controls/forms/edits'
import { because, submit } from '@/controls/forms/submit'
import type { Tile } from '@/controls/media/tiles'
import { useScreen } from '@/runtime/navigation/screen'
import { recordFiller, saveRecord, type RecordKind } from '../records'
import type { FormFieldDefinition, Values } from '../rows/definition'

/** A newer form needs no photo; one that was picked waits for 提交. The texts are those of a save without one. */
export function useSaving(
  kind: RecordKind,
  table: FormFieldDefinition[],
  values: Values,
  request: () => Data,
  { done = '新增成功', failed = '' } = {},
) {
  const { id } = useScreen().options
  const evidence = ref<Tile[]>([])
  const { fill } = useEdits<Record<string, unknown>>(reactive({ ...toRefs(values), evidence }))
  const fillIn = recordFiller(kind, table, fill)
  const photo = () => evidence.value.find(({ file }) => file)?.file

  async function send() {
    if (id) await fillIn(id)
    return saveRecord(kind, request(), photo())
  }
  const save = submit(send, {
    busy: '请稍等...',
    done: () => (photo() ? '保存成功' : done),
    failed: (error) => (photo() || failed ? because(photo() ? '保存失败' : failed)(error) : messageOf(error, '新增失败')),
    changes: 'estates',
    back: 1,
  })
  return { evidence, fill, fillIn, save }
}
