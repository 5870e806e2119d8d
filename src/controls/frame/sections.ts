/** A part of a long screen that has a tab. */
export interface Section {
  title: string
  /** How far the screen is scrolled when the section stands right under the tabs. */
  top: number
}

/** What is marked with `data-section="title"` inside, from top to bottom. `covered` px of the scroller lie under the bars. */
export function sectionsIn(scroller: HTMLElement, covered: number): Section[] {
  const origin = scroller.getBoundingClientRect().top - scroller.scrollTop + covered
  return [...scroller.querySelectorAll<HTMLElement>('[data-section]')].map((element) => ({
    title: element.dataset.section!,
    top: Math.floor(element.getBoundingClientRect().top - origin),
  }))
}

/** Which section is being read. The last ones may never come to the top, so the end of the way counts for the last. */
export function sectionAt(sections: Section[], top: number, end: number): number {
  const reached = top >= end - 1 ? sections.length - 1 : sections.findLastIndex((section) => section.top <= top + 1)
  return Math.max(0, reached)
}
