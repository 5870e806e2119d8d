/**
 * The header "timeStamp": hundredths of a second since 1970 and a check digit, the last digit of the sum of the others.
 * The server has to know the same rule.
 */
export function timeStamp(now = Date.now()): string {
  const stamp = String(Math.floor(now / 10))
  const sum = [...stamp].reduce((total, digit) => total + Number(digit), 0)
  return stamp + (sum % 10)
}
