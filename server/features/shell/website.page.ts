import type { Context, Hono } from 'hono'
import { html } from 'hono/html'
import { document, panorama, type Html } from '../../common/pages/layout'
import { listings } from '../../common/records/listings'
import { picture } from '../../core'
import { houseModels } from '../estates/estates'
import { policies } from './policy'

const show = async (context: Context, title: string, body: Html) =>
  context.html(
    await document(
      title,
      html`<h1>${title}</h1>
        ${body}`,
    ),
  )

/** Walks through a listing (by its number, or in an invitation by its id) or a house type ("houseModel" and its id). */
function viewing(context: Context): Response | Promise<Response> {
  const { hid = '', propertyNo = hid } = context.req.query()
  const model = houseModels.get(propertyNo.replace('houseModel', ''))
  if (model)
    return show(context, model.name, panorama([picture('room', model.id, '客厅'), picture('room', model.id, '卧室'), model.fileUrl]))
  const listing = listings.find((one) => one.propertyNo === propertyNo) ?? listings.get(hid)
  if (!listing) return context.notFound()
  const rooms = ['客厅', '卧室', '厨房', '卫生间', '阳台'].map((name) => picture('room', listing.id, name))
  return show(context, 'VR看房', panorama(rooms))
}

const download = (context: Context) =>
  show(
    context,
    '下载应用',
    html`<section>
      <img src="${picture('welcome', 1)}" alt="" />
      <p>练习版没有上架应用商店，直接在浏览器里打开即可使用。</p>
      <a class="button" href="/">打开应用</a>
    </section>`,
  )

const vrApp = (context: Context) =>
  show(context, '下载VR拍摄应用', html`<section><p>练习版没有VR拍摄应用。正式版在这里打开它的下载页。</p></section>`)

/** What a shared card of the mini program shows to somebody who opens it as a link. */
function card(context: Context): Promise<Response> {
  const { title = 'Domvio', picture: cover = picture('welcome', 1) } = context.req.query()
  return show(
    context,
    title,
    html`<section>
      <img src="${cover}" alt="" />
      <p>练习版没有小程序。正式版从这里进入小程序查看详情。</p>
    </section>`,
  )
}

/** The agency's public web site, as far as the app opens it: policies, VR viewings and downloads. */
export default function website(app: Hono): void {
  app.get('/api/policy/exhibition/:name', (context) => {
    const name = context.req.param('name')
    const policy = policies[name.includes('Privacy') ? 'Privacy' : 'Treaty']!
    return show(
      context,
      policy.title,
      html`${policy.parts.map(
        ([heading, text]) =>
          html`<section>
            <h2>${heading}</h2>
            <p>${text}</p>
          </section>`,
      )}`,
    )
  })
  app.get('/api/vr-app', vrApp)
  app.get('/api/mini-program', card)
  for (const path of ['/api/', '/api/vr', '/api/policy/vrHouse', '/api/policy/vrHouse/']) app.get(path, viewing)
  for (const path of ['/api/store', '/api/policy/korvaneDownload', '/api/policy/agentDowload/']) app.get(path, download)
}
