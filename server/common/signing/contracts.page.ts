/*
 * Serves the web pages of a contract: a preview before it is started, the paper with its
 * signatures, a PDF of it and the page for signing. Each address carries a key that finds its
 * record; an unknown key ends in `gone`. Contract and signing pages and the PDF build on
 * `signedPaper`, which adds the signatures as a last section, while a preview shows its paper
 * unchanged. Signing itself is left to `sign`, after which the visitor is sent on to the contract
 * page.
 */
import type { Context, Hono } from 'hono'
import { html } from 'hono/html'
import { contractStates } from '../../../src/api/codes/contracts'
import { pdf } from '../../drawing/pdf'
import { document, type Html } from '../pages/layout'
import { sign, signerByKey } from './contract-work'
import { contracts, parties, type Contract } from './contracts'
import { deadLink, postButton } from './page-parts'
import { factsOf, previews, type Paper } from './papers'

/**
 * Shown as the chip on the contract page and as the first line of the PDF.
 */
const states = {
  [contractStates.beingSigned]: '正在签署中',
  [contractStates.archived]: '签署完毕',
  [contractStates.voided]: '已作废',
}

/** The paper with who has signed it. */
const signedPaper = ({ paper, fddSignatures }: Contract): Paper => ({
  ...paper,
  sections: [
    ...paper.sections,
    {
      heading: '签署',
      clauses: fddSignatures.map((one) => `${parties[one.dreamFactory]} ${one.name}：${one.type ? `已签署 ${one.signTime}` : '待签署'}`),
    },
  ],
})

function sectionOf(section: Paper['sections'][number]): Html {
  // Sections may lack clauses or pictures; the empty defaults let them be mapped all the same.
  const { heading, clauses = [], pictures = [] } = section
  return html`<section>
    <h2>${heading}</h2>
    <table class="terms">
      ${factsOf(section).map(
        ({ label, value }) =>
          html`<tr>
            <th>${label}</th>
            <td>${value}</td>
          </tr>`,
      )}
    </table>
    ${clauses.map((clause) => html`<p>${clause}</p>`)}
    <div class="strip">${pictures.map((address) => html`<figure><img src="${address}" alt="" /></figure>`)}</div>
  </section>`
}

const show = async (context: Context, { title, sections }: Paper, state: string, end: Html | '' = '') =>
  context.html(
    await document(
      title,
      html`<h1>${title}</h1>
        <p><span class="chip">${state}</span></p>
        ${sections.map(sectionOf)}${end}`,
    ),
  )

const gone = (context: Context) => deadLink(context, '合同不存在，或已被修改。')

function fileOf(contract: Contract): string {
  // Each section begins with a blank line and its heading in brackets. Pictures don't get into the
  // file.
  const lines = signedPaper(contract).sections.flatMap((section) => [
    '',
    `【${section.heading}】`,
    ...factsOf(section).map(({ label, value }) => `${label}：${value}`),
    ...(section.clauses ?? []),
  ])
  return pdf(contract.docTitle, [`状态：${states[contract.contractType]}`, ...lines])
}

const byKey = (context: Context) => contracts.find((one) => one.key === context.req.param('key'))

/** What the signing service would show: previews, contracts and their files, and the page on which a party signs. */
export default function contractPages(app: Hono): void {
  app.get('/api/pages/preview/:key', (context) => {
    const preview = previews.find((one) => one.key === context.req.param('key'))
    return preview ? show(context, preview.paper, '预览，尚未发起签署') : gone(context)
  })

  app.get('/api/pages/contract/:key', (context) => {
    const contract = byKey(context)
    return contract ? show(context, signedPaper(contract), states[contract.contractType]) : gone(context)
  })

  // `:name` isn't read: it only gives the address a file name, as `fileAddress` writes it, and the
  // key alone finds the contract.
  app.get('/api/pages/contract/:key/:name', (context) => {
    const contract = byKey(context)
    return contract ? context.body(fileOf(contract), 200, { 'content-type': 'application/pdf' }) : gone(context)
  })

  app.on(['GET', 'POST'], '/api/pages/sign/:key', (context) => {
    const found = signerByKey(context.req.param('key'))
    if (!found) return gone(context)
    const { contract, signer } = found
    // The state is checked first because `sign` refuses a contract that is archived or voided;
    // such a visitor is redirected below instead.
    if (context.req.method === 'POST' && contract.contractType === contractStates.beingSigned) sign(contract, signer, context.get('now'))
    // `sign` changes `signer` and `contract` in place, so this sees the result of the same
    // request. If the first of two parties signs, the contract page still says 正在签署中; after the
    // second it says 签署完毕. The 303 makes the browser fetch that page with GET, so reloading it
    // doesn't post again.
    if (signer.type || contract.contractType !== contractStates.beingSigned)
      return context.redirect(`/api/pages/contract/${contract.key}`, 303)
    return show(context, signedPaper(contract), `请${parties[signer.dreamFactory]}${signer.name}阅读后签署`, postButton('确认签署'))
  })
}
