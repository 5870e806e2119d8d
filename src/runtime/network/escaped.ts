/** The same address without letters that an iPhone before iOS 17 refuses, such as Chinese ones. */
export function escaped(address: string): string {
  try {
    return new URL(address).href
  } catch {
    return address
  }
}
