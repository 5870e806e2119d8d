import type { InjectionKey, Ref } from 'vue'

/** Whether the sheet around a control is open. */
export const sheetShown: InjectionKey<Ref<boolean>> = Symbol('sheetShown')
