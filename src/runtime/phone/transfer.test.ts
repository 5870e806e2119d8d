/*
 * Checks how `fileOf` names a download and what it refuses, with `fetch` stubbed so that headers
 * and status are chosen by each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fileOf } from './transfer'

afterEach(() => vi.unstubAllGlobals())
const serve = (headers: Record<string, string>, status = 200) => vi.stubGlobal('fetch', async () => new Response('x', { headers, status }))

// In `楼书 v1.2` the `.2` is no ending, as it starts with a digit, so `.docx` is added.
// `../../keys.xml`, once decoded, has its slashes and its leading dots replaced: `__.._keys.xml`.
test.each([
  ['https://f.test/a/%E5%90%88%E5%90%8C.pdf?sign=1.2', undefined, {}, '合同.pdf'],
  ['https://f.test/7.docx', '楼书 v1.2', {}, '楼书 v1.2.docx'],
  ['https://f.test/7.bin', '楼书.pdf', {}, '楼书.pdf'],
  ['https://f.test/get', '海报', { 'content-type': 'image/jpeg' }, '海报.jpg'],
  ['https://f.test/get', null, { 'content-disposition': "attachment; filename*=UTF-8''%E5%90%88%E5%90%8C.pdf" }, '合同.pdf'],
  ['https://f.test/..%2F..%2Fkeys.xml', undefined, {}, '__.._keys.xml'],
  ['https://f.test/7.pdf', '../100%', {}, '__100_.pdf'],
])('the file at %s, called %s, gets a plain name with an ending', async (address, name, headers, expected) => {
  serve(headers)
  expect((await fileOf(address, name)).name).toBe(expected)
})

test('neither an error page nor a file of the phone passes for a download', async () => {
  serve({}, 404)
  await expect(fileOf('https://f.test/7.pdf')).rejects.toThrow('404')
  // The reply would succeed now, so the refusal can only come from the protocol.
  serve({})
  await expect(fileOf('file:///data/keys.xml')).rejects.toThrow('file:')
})
