/** The share of the good among all that were counted: "87.50%", and "0%" when nothing was. */
export const rateText = (good: number, bad: number, decimals = 2): string =>
  good + bad ? `${((good * 100) / (good + bad)).toFixed(decimals)}%` : '0%'
