import { nextTick, watch } from 'vue'
import type { Complaint } from './check'
import './complaints.css'

/** Has the fields of a page say what they lack: those whose `data-field` a complaint is `about`. What it answers brings one into sight. */
export function useComplaints(page: () => Element | undefined, complaints: () => Complaint[]) {
  watch(
    complaints,
    (lacking) => {
      const fields = [...(page()?.querySelectorAll<HTMLElement>('[data-field]') ?? [])]
      const lines = fields.filter((field) => field.matches('.complaint-line'))
      for (const field of fields) {
        // A line that bears the name of a field speaks for it.
        const isSilent = !lines.includes(field) && lines.some(({ dataset }) => dataset.field === field.dataset.field)
        const complaint = !isSilent && lacking.find((one) => one.field === field.dataset.field)
        if (complaint) field.dataset.complaint = complaint.text
        else delete field.dataset.complaint
      }
    },
    { flush: 'post' },
  )

  return async function showField(name?: string) {
    // The page that it is on may only just have been opened.
    await nextTick()
    if (name) page()?.querySelector(`[data-field="${name}"]`)?.scrollIntoView({ block: 'center', behavior: 'smooth' })
  }
}
