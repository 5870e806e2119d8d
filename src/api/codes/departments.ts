/** What a department is: `deptType`. Cities have stores, stores have teams, and franchise stores belong to a team. */
export const departmentTypes = { franchiseStore: 0, team: 2, city: 4, store: 7 } as const
