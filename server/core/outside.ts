import { html } from 'hono/html'
import { own } from '../../src/runtime/own'

type Html = ReturnType<typeof html>

/** In this order the page has them: what customers do is looked for most, who is logged in least. */
const places = { customers: 1, codes: 2, office: 3, logins: 4 }

interface Section {
  title: string
  /** What the office does when missing. */
  place?: keyof typeof places
  show: (now: Date) => Html
  /** What its buttons do, by the name that they send. The answer is shown on the page. */
  actions?: Record<string, (fields: Record<string, string>, now: Date) => string>
}

const sections: Section[] = []

/** Adds a section to the page /practice: what customers, owners and the office do outside the app. */
export function outside(section: Section): void {
  sections.push(section)
}

const placeOf = ({ place = 'office' }: Section) => places[place]
export const outsideSections = (): readonly Section[] => sections.toSorted((one, other) => placeOf(one) - placeOf(other))

export function outsideAction(name: string, fields: Record<string, string>, now: Date): string | undefined {
  return sections.find((one) => own(one.actions ?? {}, name))?.actions![name]!(fields, now)
}

/** A button of such a section; `fields` go with it. */
export const outsideButton = (action: string, label: string, fields: Record<string, string | number> = {}): Html =>
  html`<form method="post" action="/practice/${action}">
    ${Object.entries(fields).map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`)}
    <button class="plain">${label}</button>
  </form>`
