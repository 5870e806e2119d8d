export const modes = ['普通代理', '保价代理', '风险代理'] as const

/** "风险代理"; "代理" alone while the mode is unknown. */
export const modeTitle = (mode: string | null | undefined): string => `${(mode ?? '').slice(0, 2)}代理`
