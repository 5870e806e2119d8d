/** Whether these choices fit beside their label, so that nothing has to open. */
export const areFew = (labels: readonly string[]): boolean => labels.length > 1 && labels.length < 4 && labels.join('').length < 10
