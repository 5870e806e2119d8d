/*
 * Lists the screens with the account and parameters to open each one with. An entry may be an
 * array, which gives one screen several openings. Parameters are functions, so their data is
 * looked up when they are called.
 */
import { inspections } from '../../../server/features/inspection/inspections'
import type { Openings } from '../../../test/openings'

/**
 * Needs at least one inspection with pricing; without one, reading houseId throws.
 */
const report = () => ({
  webPath: '/pricingReport',
  webPage: { title: '合理定价报告书', houseId: inspections.find(({ pricing }) => Boolean(pricing))!.houseId },
})

export default {
  '/pages/login/login': { as: '' },
  '/pages/mine/mine': {},
  '/pages/signin/signin': {},
  '/pages/personalCenter/detailsCenter': [{}, { as: '1009' }],
  '/pages/agreement/privacyPolicy': { as: '', params: () => ({ url: '/api/policy/exhibition/Privacy.html' }) },
  '/pages/vebview/vebView': { params: report },
  '/pages/houseInspection/createPricingReport/webView': { params: report },
  '/pages/index/components/chatDetail/chooseFile': { params: () => ({ conversationID: 'C2Cagent2007' }) },
  '/pages/read': { params: () => ({ data: '<h1>带看的五个步骤</h1><p>先约业主，再约客户。</p>' }) },
  '/components/camera/camera1': { params: () => ({ address: '天府广场' }) },
  '/components/face/firstFace': { as: '1007' },
} satisfies Openings
