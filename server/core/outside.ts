import { html } from 'hono/html'
import { own } from '../../src/runtime/own'

type Html = ReturnType<typeof html>

interface Section {
  title: string
  show: (now: Date) => Html
  /** What its buttons do, by the name that they send. The answer is shown on the page. */
  actions?: Record<string, (fields: Record<string, string>, now: Date) => string>
}

const sections: Section[] = []

/** Adds a section to the page /practice: what customers, owners and the office do outside the app. */
export function outside(section: Section): void {
  sections.push(section)
}

export const outsideSections = (): readonly Section[] => sections

export function outsideAction(name: string, fields: Record<string, string>, now: Date): string | undefined {
  return sections.find((one) => own(one.actions ?? {}, name))?.actions![name]!(fields, now)
}

/** A button of such a section; `fields` go with it. */
export const outsideButton = (action: string, label: string, fields: Record<string, string | number> = {}): Html =>
  html`<form method="post" action="/practice/${action}">
    ${Object.entries(fields).map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`)}
    <button class="plain">${label}</button>
  </form>`
