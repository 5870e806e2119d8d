/** Opens the phone's dialler with a number. */
export function callPhone(number: string): void {
  const link = document.createElement('a')
  link.href = `tel:${number.replace(/[^\d+*#,]/g, '')}`
  link.click()
}
