import type { FormInstance } from 'vant'
import { nextTick } from 'vue'

/** Shows the topmost field that was refused. The form itself knows its fields in the order in which they were made. */
export async function showFirstFault(form: FormInstance | null): Promise<void> {
  await nextTick()
  const message = (form?.$el as Element | undefined)?.querySelector('.van-field__error-message')
  message?.closest('.van-field')?.scrollIntoView({ block: 'center' })
}
