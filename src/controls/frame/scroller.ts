import { inject, type InjectionKey, type Ref, type ShallowRef } from 'vue'

/** The part of a screen that scrolls, for what stands inside it. */
interface Scroll {
  element: Readonly<ShallowRef<HTMLElement | null>>
  /** Calls `listener` whenever the end is near. Returns how to stop that. */
  nearEnd: (listener: () => void) => () => void
  /** How many buttons float over it and stay. */
  floating: Ref<number>
}

export const scrollKey: InjectionKey<Scroll> = Symbol('scroll')
export const useScroller = (): Scroll | undefined => inject(scrollKey, undefined)
