import { onBeforeUnmount, onMounted, toRaw, watch } from 'vue'
import { confirm } from '@/runtime/questions'
import { storage } from '@/runtime/storage/storage'
import { store } from '@/store/fields'

/**
 * A long form that writes itself to storage while it is filled in. When an earlier visit left something, the user is
 * asked whether to go on with it. The draft belongs to the employee. `clear()` after the form was sent.
 */
export function useDraft<T extends object>(name: string, form: T): { clear: () => void } {
  const key = `draft:${store.employeeId}:${name}`
  const saved = storage.get<T>(key)
  onMounted(async () => {
    const question = { text: '上次填写的内容尚未提交，是否继续？', ok: '继续填写', cancel: '重新填写' }
    if (saved && (await confirm(question))) Object.assign(form, saved)
  })

  let timer: ReturnType<typeof setTimeout> | undefined
  let done = false
  const write = () => {
    clearTimeout(timer)
    timer = undefined
    if (!done) storage.set(key, toRaw(form))
  }
  watch(form, () => (timer ??= setTimeout(write, 500)), { deep: true })
  onBeforeUnmount(() => timer && write())

  return {
    clear() {
      done = true
      clearTimeout(timer)
      storage.remove(key)
    },
  }
}
