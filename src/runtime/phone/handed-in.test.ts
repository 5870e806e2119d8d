/*
 * Drives `watchHandedIn` on a faked phone: the listener that it registers is kept in `phone.open`
 * and called with one address per row, then the file handed on and the notice are compared.
 */
import { expect, test, vi } from 'vitest'
import { notices } from '@/runtime/questions/notices'
import { watchHandedIn } from './handed-in'

const phone = vi.hoisted(() => ({}) as { open: (event: { url: string }) => void })
vi.mock('./platform', () => ({ onPhone: true }))
vi.mock('@capacitor/app', () => ({
  App: {
    getInfo: async () => ({ id: 'com.domvio.agent' }),
    addListener: async (_: string, listener: typeof phone.open) => (phone.open = listener),
  },
}))
// Only the first row is named from here, since its address ends in 1482; a `file:` address is
// named by its own last part.
vi.mock('@capacitor/filesystem', () => ({ Filesystem: { stat: async () => ({ name: '合同.docx' }) } }))

test.each([
  ['content://media/external/file/1482', '合同.docx', ''],
  ['file:///Inbox/%E5%90%88%E5%90%8C.pdf', '合同.pdf', ''],
  ['content://com.domvio.agent.file.opener.provider/cache/update.apk', undefined, '没有可以打开该文件的应用'],
])('%s is handed in as %s', async (url, name, told) => {
  vi.stubGlobal('fetch', async () => new Response('x'))
  notices.text = ''
  let taken: File | undefined
  await watchHandedIn((document) => (taken = document))
  phone.open({ url })
  await vi.waitFor(() => expect([taken?.name, notices.text]).toEqual([name, told]))
})
