import { ref } from 'vue'
import { toast } from '@/runtime/questions/notices'

/** `ID` of the voice message that plays: one at a time. */
export const currentID = ref('')
let player: HTMLAudioElement | undefined

/** Plays a voice message from its start; the one that plays already stops. */
export function playVoice(ID: string, url: string): void {
  const again = currentID.value === ID
  stopVoice()
  if (again) return
  const mine = (player = new Audio(url))
  currentID.value = ID
  // At its end, or when the phone takes the loudspeaker, as for a call.
  mine.onpause = () => mine === player && stopVoice()
  const fail = () => {
    if (mine !== player) return
    stopVoice()
    toast('该音频暂不支持播放')
  }
  mine.onerror = fail
  mine.play().catch(fail)
  // A film takes over.
  document.addEventListener('play', stopVoice, { capture: true, once: true })
}

export function stopVoice(): void {
  player?.pause()
  player = undefined
  currentID.value = ''
}
