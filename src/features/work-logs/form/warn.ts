import { toast } from '@/runtime/questions/notices'

/** Shows what a change of the form has to say, if anything. */
export function warn(text: string | undefined): void {
  if (text) toast(text)
}
