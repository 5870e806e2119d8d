import { reactive, ref } from 'vue'
import { check } from '@/controls/forms/check'
import { useEdits } from '@/controls/forms/edits'
import { submit, type Submission } from '@/controls/forms/submit'
import { addressesOf, allUploaded, type Tile } from '@/controls/media/tiles'
import { uploadedIds, type Pictures } from '../pictures'

/** Hands in the pictures of an invoice: `send` gets the ids of the new ones, joined by ",". */
export function useHandIn(send: (fileIds: string) => Promise<unknown>, options: Submission<unknown>) {
  const pictures = ref<Tile[]>([])
  const edits = useEdits(reactive({ pictures }))

  function beginWith(earlier: Pictures) {
    const added = pictures.value.filter(({ file }) => file)
    edits.replace({ pictures: addressesOf(earlier).map((url) => ({ url })) })
    if (added.length) pictures.value = [...pictures.value, ...added]
  }

  return {
    pictures,
    beginWith,
    mayClose: edits.mayClose,
    handIn: submit(() => send(uploadedIds(pictures.value).join()), {
      check: () => check(allUploaded(pictures.value), uploadedIds(pictures.value).length > 0 || '票据不能为空'),
      saves: edits,
      busy: '提交中...',
      changes: 'deals',
      ...options,
    }),
  }
}
