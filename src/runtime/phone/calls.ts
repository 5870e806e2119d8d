/** Opens the phone's dialler with a number. */
export function callPhone(number: string): void {
  const link = document.createElement('a')
  // A bare "#" would end the address, and not be dialled.
  link.href = `tel:${number.replace(/[^\d+*#,]/g, '').replaceAll('#', '%23')}`
  link.click()
}
