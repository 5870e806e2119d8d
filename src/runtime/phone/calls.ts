import { toast } from '@/runtime/questions/notices'

/**
 * Opens the phone's dialler with a number. `*` and `#` count only in an extension, behind a comma: before it they are an order to the
 * network, such as to hand all calls on to somebody else.
 */
export function callPhone(number: string): void {
  const dialled = number.replace(/[^\d+*#,]/g, '')
  if (!/^[\d+]+(,|$)/.test(dialled)) return toast('号码有误，无法拨打')
  const link = document.createElement('a')
  // A bare "#" would end the address, and not be dialled.
  link.href = `tel:${dialled.replaceAll('#', '%23')}`
  link.click()
}
