import { defineAsyncComponent } from 'vue'

export type { Company } from './companies/companies'
/** The forms that add a company: `v-model:show`; `change` brings a list of the new company alone, `cancel` nothing. */
export const PropertyCompanyForm = defineAsyncComponent(() => import('./companies/PropertyCompanyForm.vue'))
export const DeveloperForm = defineAsyncComponent(() => import('./companies/DeveloperForm.vue'))
