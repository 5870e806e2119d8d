/** Who applies to work with the channel: `type` of the screens. The second stands for its company. */
export const channelForms = { agent: 1, company: 2 } as const

/** What the screen of the rent and sale centre shows an applicant: `type`. */
export const centreScreens = { form: 2, branches: 3 } as const
