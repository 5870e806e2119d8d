/** A template with what the employee has written for it. */
export interface EmployeeTargetItem {
  templateId: number
  targetName: string | null
  targetExample: string | null
  planExample: string | null
  target?: string | null
  plan?: string | null
  updateTime?: string | null
  targetId?: number
  finishFlag: number | null
}
