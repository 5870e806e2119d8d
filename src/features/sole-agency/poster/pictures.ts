import { computed, reactive } from 'vue'
import { settings } from '@/settings'

const fixed = {
  background: `${settings.fileServer}static/poster-bg.png`,
  photo: `${settings.fileServer}20230613103239580LBZ00134.png`,
  avatar: `${settings.fileServer}20230613102941227NUS06503.png`,
}

/** The six pictures of a poster. One that is missing or fails takes its placeholder; if that fails too, it has no address. */
export function posterPictures(photoUrl = '', avatarUrl = '') {
  const outcomes = reactive(new Map<string, 'load' | 'error'>())
  const first = (...addresses: (string | undefined)[]) => addresses.find((one) => one && outcomes.get(one) !== 'error')
  const given = photoUrl.split(',')

  const background = computed(() => first(fixed.background))
  const photos = computed(() => [0, 1, 2, 3].map((at) => first(given[at], fixed.photo)))
  const avatar = computed(() => first(avatarUrl, fixed.avatar))
  const drawn = computed(() => [background.value, ...photos.value, avatar.value].every((one) => !one || outcomes.has(one)))

  /** The attributes of the `img` that shows an address. */
  const picture = (src: string) => ({
    src,
    alt: '',
    onLoad: () => outcomes.set(src, 'load'),
    onError: () => outcomes.set(src, 'error'),
  })
  return { background, photos, avatar, drawn, picture }
}
