import { allowSound } from '@/runtime/sound'

export default function start(): void {
  allowSound()
}
