import { screens } from '@/runtime/navigation/declared'

/** For developers only: it comes with `npm run dev`, and into a build that is made with VITE_GALLERY=1. */
const wanted = import.meta.env.DEV || import.meta.env.VITE_GALLERY

export default screens(
  wanted ? { '/pages/gallery': { view: () => import('./GalleryScreen.vue'), names: ['gallery'], title: '控件', signedOut: true } } : {},
)
