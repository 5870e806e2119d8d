import { onBeforeUnmount, onMounted, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { guardLeaving } from '@/runtime/navigation/back'
import { whenKeeping } from '@/runtime/navigation/keeping'
import { useScreen } from '@/runtime/navigation/screen'
import { yesOrNo } from '@/runtime/questions'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'
import { askToLeave, openForm, type Edits, type FormOptions } from './edits'
import type { Stored } from './track'

export interface Draft<T> extends Edits<T> {
  /** Whether this visit has changed anything: what it has taken up is there anyway. */
  isChanged: () => boolean
  /** Leaves the draft as it was before this visit. */
  undo: () => void
}

const goOn = { text: '上次填写的内容尚未提交，是否继续？', ok: '继续填写', cancel: '重新填写' }
export const draftKey = (name: string) => `draft:${store.employeeId}:${name}`

/**
 * For a form that takes longer than a minute: what was filled in outlives its screen. The draft belongs to the employee and to the name,
 * which says what the form was opened for. A name that isn't known yet is a getter: its first text counts. Without one, or a login, there is
 * no draft, and unsaved input isn't left without a question. `submit` `saves` it.
 */
export function useDraft<T extends object>(
  name: MaybeRefOrGetter<string | undefined>,
  form: T,
  { offer = goOn, ...options }: FormOptions<T> & { offer?: typeof goOn } = {},
): Draft<T> {
  const edits = openForm(form, options, typeof name === 'string' ? name : undefined)
  const { onTop } = useScreen()
  /** Where the draft is stored. */
  let key: string | undefined
  /** From when the old draft is dealt with until the form is done. */
  let writing = false
  let done = false
  /** What was stored before this visit, and is still wanted. */
  let earlier: Stored<T> | undefined
  /** What this form has taken up of it, and what it has stored last. */
  let [taken, written] = ['', '']
  const textNow = () => JSON.stringify(edits.toStore()) ?? ''

  async function begin(place: string) {
    key = place
    earlier = storage.get<Stored<T>>(place)
    const goesOn = earlier && !edits.restored ? await yesOrNo(offer) : undefined
    if (done) return
    // Whoever has left it while it was saved may be asked before that has ended.
    const left = goesOn && storage.get<Stored<T>>(place)
    if (left) {
      edits.restore(left)
      taken = written = textNow()
    }
    // A question that was put aside drops nothing.
    if (goesOn === false) {
      storage.remove(place)
      earlier = undefined
    }
    writing = true
    write()
  }

  function write() {
    // The same form, opened once more over this one, may have stored something newer.
    if (!key || !writing || textNow() === written) return
    written = textNow()
    storage.set(key, edits.toStore())
  }

  onMounted(() => {
    // After a reload the screens below are there at once, too: theirs is offered on the way back.
    watch(
      () => onTop.value && toValue(name),
      (known) => known && !key && store.loginStatus && void begin(draftKey(known)),
      { immediate: true },
    )
  })
  const stop = whenKeeping(write)
  onBeforeUnmount(() => {
    write()
    done = true
    stop()
  })
  guardLeaving(() => !writing && !done && edits.isTouched(), askToLeave)

  const { saved } = edits
  return Object.assign(edits, {
    saved() {
      saved()
      // Whoever has left it while it was saved finds no draft of it, unless he has begun another.
      if (done && key && JSON.stringify(storage.get(key)) === written) storage.remove(key)
    },
    isChanged: () => writing && textNow() !== taken,
    undo() {
      // What was taken up may have been sent since without an answer.
      if (key) storage.set(key, earlier && taken ? { ...earlier, $tried: edits.tried } : earlier)
      writing = false
      done = true
    },
  })
}
