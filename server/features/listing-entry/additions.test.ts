/*
 * Tests what is added to a listing after its entry: pictures, certificates, false reports and
 * panoramas. Each test starts its own server before it picks sample rows. Requests go through the
 * server, while most checks read the tables directly, so a row picked early shows what a later
 * request changed in it.
 */
import { expect, test } from 'vitest'
import { freshServer } from '../../../test/ask'
import { ownListing } from '../../../test/listing-samples'
import { certificates } from '../../common/files/recognition'
import { mainAgent } from '../../common/seeding/accounts'
import { houseScore } from '../listing/house-score'
import { certificatesOf } from '../listing/listing-certificates'
import { mediaOf } from '../listing/listing-records'
import { outsideListings, shareLinkOf } from './share-codes/outside-listings'

const pictured = () => ownListing('出售', ({ coverUrl, createBy }) => coverUrl && createBy === mainAgent)

test('another cover loses no picture, and a deleted cover is followed by one that is left', async () => {
  const { ask } = await freshServer().login('1005')
  const listing = pictured()
  const addresses = () => new Set(mediaOf(listing.id).map(({ photoUrl }) => photoUrl))
  const covers = () => mediaOf(listing.id).flatMap((one) => (one.subCategoryCnName === '封面图' ? one.photoUrl : []))
  // Compared as a set, so a new order of the pictures passes while a lost address fails.
  const before = addresses()
  // Takes the third picture, so the sample listing needs at least three.
  const { id, photoUrl } = mediaOf(listing.id)[2]!

  await ask('updateHouseImage', { houseId: listing.id, url: photoUrl })
  // Exactly one picture may carry the cover label: the former cover has to give it up yet stay
  // among the pictures.
  expect([listing.coverUrl, covers(), addresses()]).toEqual([photoUrl, [photoUrl], before])

  await ask('deleteServerPhotoFile', { fileId: id })
  expect(addresses()).not.toContain(photoUrl)
  expect(covers()).toEqual([listing.coverUrl])
})

test("a colleague can neither delete the maintainer's pictures nor read or replace his papers", async () => {
  const { ask } = await freshServer().login('1006')
  const { id } = pictured()
  expect(await ask('deleteServerPhotoFile', { fileId: mediaOf(id)[0]!.id })).toMatchObject({ responseCode: 500 })
  // Reading is not refused as the other two requests are: the colleague gets an answer with the
  // papers masked and no certificates.
  expect((await ask('request.getAttachmentById', { houseId: id })).data).toEqual({ propertyCertificateUrl: '*', propertyList: [] })
  expect(await ask('request.saveAttachment', { id, propertyCertificateUrl: '[]' })).toMatchObject({ responseCode: 500 })
})

test("papers count once they are saved, and another listing's certificate is refused", async () => {
  const { ask } = await freshServer().login('1005')
  // Starts from a listing with neither papers nor certificates, so that the ten points at the end
  // can come only from what is saved here.
  const listing = ownListing('出售', ({ id, propertyCertificateUrl }) => !propertyCertificateUrl.length && !certificatesOf(id).length)
  const score = houseScore(listing)
  const { data: filed } = await ask<number>('updateRecognizeEstateCertification', { certificateNumber: '川1号', houseId: listing.id })
  // Recognising a certificate files it but leaves the score alone until saveAttachment names its
  // id.
  expect(houseScore(listing)).toBe(score)

  const save = (ids: number[]) =>
    ask('request.saveAttachment', { id: listing.id, propertyCertificateUrl: '["a.png"]', propertyCertificateIds: ids })
  // The certificate must belong to a real other listing, hence the test for a houseId above 0.
  expect(await save([certificates.find(({ houseId }) => houseId > 0 && houseId !== listing.id)!.id])).toMatchObject({
    responseMessage: '该产权证属于其他房源',
  })
  await save([filed])
  expect(houseScore(listing)).toBe(score + 10)
})

test('a report names items of its own listing and a reviewer who was offered', async () => {
  const { ask } = await freshServer().login('1006')
  const listing = pictured()
  const items = await ask<{ list: { filed: string }[] }>('getReportedItems', { type: 4, houseId: listing.id })
  // Joins the keys of the first two items with a comma, the form in which both getReportedGroup
  // and the report expect them.
  const group = items.data.list
    .slice(0, 2)
    .map(({ filed }) => filed)
    .join()
  expect((await ask('getReportedGroup', { type: 4, group })).data).toEqual([{ items: listing.title }, { items: listing.comment }])

  const report = async (type: string) =>
    (await ask('reportFalseHouseResourceApply', { type, reason: '不符:', firstApprovalId: mainAgent })).responseMessage
  // The keys belong to the listing itself, so naming its neighbour's id fails on the items. The
  // next report gets past that check and fails on the reviewer, because mainAgent is not offered
  // to this reporter.
  expect(await report(`${listing.id + 1}:${group}:4`)).toBe('请选择举报项')
  expect(await report(`${listing.id}:${group}:4`)).toBe('请选择审批人')
  expect((await ask('getReportedItems', { type: 0, cityId: 1 })).data).toMatchObject({ list: [] })
})

test('the page of panoramas knows a share link', async () => {
  const { app } = freshServer()
  const params = JSON.stringify({
    path: '/globalSceneWebView',
    id: shareLinkOf(outsideListings.find(({ panorama }) => panorama.length > 0)!),
  })
  // The parameters travel as one JSON text within the query, so they must be encoded.
  const page = await (await app.request(`http://x/agentWeb?params=${encodeURIComponent(params)}`)).text()
  expect(page.match(/class="view"/g)).toHaveLength(2)
})
