import { html } from 'hono/html'
import { answerRequest, outside, outsideButton, table, type Row } from '../../core'

/** A newer version of the app that is offered to everybody. */
interface Release extends Row {
  version: string
  remark: string
}

/** `type` of a release that replaces the app as a whole. */
const wholeApp = 1

const releases = table<Release>('releases', { from: 990_001 })

answerRequest(
  {
    /** No data: there is no newer version. */
    getAPPVersion(call) {
      const newest = releases.all().at(-1)
      return newest && newest.version !== call.text('userVersion') ? { ...newest, type: wholeApp, url: '', wgtUrl: '' } : null
    },
  },
  { anyone: true },
)

outside({
  title: '新版本',
  show() {
    const newest = releases.all().at(-1)
    return html`<p>${newest ? `最新版本是 ${newest.version}。` : '还没有发布过新版本。'}待办页每次打开都会检查。</p>
      ${outsideButton('release', '发布新版本')}`
  },
  actions: {
    release() {
      const version = `9.0.${releases.all().length + 1}`
      releases.add({ version, remark: '优化使用体验\n修复已知问题' })
      return `已发布 ${version}`
    },
  },
})
