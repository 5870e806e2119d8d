/** A property company or a developer. */
export interface Company {
  id: number
  name: string | null
  location?: string | null
}

export const companyStates = ['存续', '在业', '吊销', '注销', '迁入', '迁出', '停业', '清算'].map((label, index) => ({
  label,
  value: index + 1,
}))
