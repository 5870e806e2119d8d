import { ref, type Ref } from 'vue'
import { daysOf, type Days } from '@/controls/figures/periods'

/** The week that a screen shows, Monday to Sunday: the one that it was given, else this one. */
export const useWeek = (startTime?: string, endTime?: string): Ref<Days> =>
  ref(startTime && endTime ? { startTime, endTime } : daysOf('本周', { whole: true }))
