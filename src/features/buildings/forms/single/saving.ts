import { reactive, ref, toRefs } from 'vue'
import { messageOf, type Data } from '@/api'
import { useEdits } from '@/controls/forms/edits'
import { because, submit } from '@/controls/forms/submit'
import type { Tile } from '@/controls/media/tiles'
import { saveRecord, type RecordKind } from '../records'
import type { Values } from '../rows/definition'

/** A newer form needs no photo; one that was picked waits for 提交. The texts are those of a save without one. */
export function useSaving(kind: RecordKind, values: Values, request: () => Data, { done = '新增成功', failed = '' } = {}) {
  const evidence = ref<Tile[]>([])
  const { fill } = useEdits<Record<string, unknown>>(reactive({ ...toRefs(values), evidence }))
  const photo = () => evidence.value.find(({ file }) => file)?.file

  const save = submit(() => saveRecord(kind, request(), photo()), {
    busy: '请稍等...',
    done: () => (photo() ? '保存成功' : done),
    failed: (error) => (photo() || failed ? because(photo() ? '保存失败' : failed)(error) : messageOf(error, '新增失败')),
    changes: 'estates',
    back: 1,
  })
  return { evidence, fill, save }
}
