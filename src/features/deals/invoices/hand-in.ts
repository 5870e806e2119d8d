/*
 * Holds the picture tiles of an invoice, both those handed in earlier and those added now, and
 * sends the ids of the added ones only. The same tiles feed the edits, the rules and the request.
 */
import { reactive, ref } from 'vue'
import { about } from '@/controls/forms/check'
import { addressesOf, allUploaded, type Tile } from '@/controls/media/tiles'
import { useEdits } from '@/controls/saving/edits'
import { submit, type Submission } from '@/controls/saving/submit'
import { uploadedIds, type Pictures } from '../pictures'

/** Hands in the pictures of an invoice: `send` gets the ids of the new ones, joined by ",". */
export function useHandIn(send: (fileIds: string) => Promise<unknown>, options: Submission<unknown>) {
  const pictures = ref<Tile[]>([])
  const edits = useEdits(reactive({ pictures }))

  function beginWith(earlier: Pictures) {
    // Tiles the user has already added are set aside, as `replace` puts the earlier pictures in
    // their place.
    const added = pictures.value.filter(({ file }) => file)
    edits.replace({ pictures: addressesOf(earlier).map((url) => ({ url })) })
    if (added.length) pictures.value = [...pictures.value, ...added]
  }

  return {
    pictures,
    beginWith,
    mayClose: edits.mayClose,
    // Earlier pictures have no `file` and don't count, so at least one new picture is needed.
    rules: () => [
      about('pictures', allUploaded(pictures.value)),
      about('pictures', uploadedIds(pictures.value).length > 0 || '票据不能为空'),
    ],
    handIn: submit(() => send(uploadedIds(pictures.value).join()), {
      saves: edits,
      busy: '提交中...',
      changes: 'deals',
      ...options,
    }),
  }
}
