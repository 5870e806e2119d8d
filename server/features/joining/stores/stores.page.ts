/*
 * Lets a store's verification and automatic signing be completed in two ways: on a page opened by
 * the store's key, or with a button in the list of things that happen outside the app. Both use
 * `steps`, where `isDue` tells whether a step is open and `finish` carries it out through
 * `store-work`. The store record is the only state they share, so a step finished in one place is
 * gone from the other.
 */
import type { Hono } from 'hono'
import { html } from 'hono/html'
import { deptName } from '../../../common/departments/organisation'
import { document, factTable } from '../../../common/pages/layout'
import { deadLink, postButton } from '../../../common/signing/page-parts'
import { outside, outsideButton, own } from '../../../core'
import { authorise, verify } from './store-work'
import { isCertified, namesOneLegalPerson, stores, type Store } from './stores'

/**
 * The keys are part of the page's address and match the steps given to `pageAddress`, so renaming
 * one means changing both.
 */
const steps = {
  verify: {
    title: '企业实名认证',
    asks: '请核对企业信息，确认无误后提交认证。',
    button: '确认认证',
    finished: '认证已通过，请返回后开通自动签。',
    isDue: (store: Store) => namesOneLegalPerson(store) && !store.verified,
    finish: verify,
  },
  authorise: {
    title: '授权自动签',
    asks: '授权后，门店的业务合同将自动加盖企业电子印章。',
    button: '确认授权',
    finished: '已开通自动签。',
    // Becomes due only once the store is certified, so the two steps follow one another.
    isDue: (store: Store) => isCertified(store) && !store.signsAutomatically,
    finish: authorise,
  },
}

/** What the signing service would show a store's owner. */
export default function storePages(app: Hono): void {
  app.on(['GET', 'POST'], '/api/pages/store/:key/:step', async (context) => {
    const store = stores.find((one) => one.key === context.req.param('key'))
    const step = own(steps, context.req.param('step'))
    if (!store || !step) return deadLink(context, '没有这家加盟店。')
    // Finishing comes before `isDue` is asked, so the answer to the click already shows the
    // finished text and no button. `finish` makes its own check, so posting while the names differ
    // changes nothing.
    if (context.req.method === 'POST') step.finish(store)
    const { licence, legalPerson } = store
    const due = step.isDue(store)
    const page = html`<h1>${step.title}</h1>
      <p class="soft">
        ${due ? step.asks : namesOneLegalPerson(store) ? step.finished : '营业执照和身份证上的法人不一致，请在应用中修改后再来。'}
      </p>
      <section>
        ${factTable([
          ['企业名称', licence?.companyName],
          ['信用代码', licence?.creditCode],
          ['法定代表人', licence?.legal],
          ['法人身份证姓名', legalPerson?.legalName],
        ])}
      </section>
      ${due ? postButton(step.button) : ''}`
    return context.html(await document(step.title, page))
  })
}

outside({
  title: '加盟店',
  show() {
    // One button for each step that is due, over all stores. A store with nothing open adds none.
    const buttons = stores
      .all()
      .flatMap((store) =>
        Object.entries(steps).flatMap(([step, { title, isDue }]) =>
          isDue(store) ? outsideButton('finishStoreStep', `${deptName(store.deptId)}：${title}`, { id: store.id, step }) : [],
        ),
      )
    return buttons.length ? html`${buttons}` : html`<p class="soft">没有等待实名认证或授权自动签的加盟店。</p>`
  },
  actions: {
    finishStoreStep({ id, step: name = '' }) {
      const [store, step] = [stores.get(id), own(steps, name)]
      // Checked again at the click, because the step may have been finished on the page since the
      // buttons were drawn.
      if (!store || !step?.isDue(store)) return '没有这项待办'
      step.finish(store)
      return `${deptName(store.deptId)}已完成${step.title}`
    },
  },
})
