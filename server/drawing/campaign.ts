/*
 * Draws the pictures of a recruiting campaign as SVG text. `campaignPictures` maps each name to a
 * function, so nothing is drawn until that function is called. The three large posters share one
 * template, `poster`, and differ only in their `Design`; the other pictures have layouts of their
 * own but reuse the coin, the packet or the figures. Shapes are joined as text, and what comes
 * later in a sum lies on top of what comes before.
 */
import { circle, label, path, rect, shade, stroke, svg } from './svg'
import { figure } from './team'

const ink = '#1F2329'
const gold = '#FEE14D'

/**
 * The sign is set a little below the middle so that it looks centred, and grows with the coin: a
 * radius of 46 moves it down by 17.48 and makes it 50.6 in size.
 */
const coin = (x: number, y: number, radius: number) =>
  circle(x, y, radius, gold) + label(x, y + radius * 0.38, '¥', radius * 1.1, '#B58500', 800)

/**
 * `x` is the middle and `y` the upper edge. At (375, 600) the packet reaches from 245 to 505
 * across and from 600 to 940 down.
 */
const redPacket = (x: number, y: number) =>
  rect(x - 130, y, 260, 340, '#E03A28', 28) +
  path(`M${x - 130} ${y + 28}q0 -28 28 -28h204q28 0 28 28v60q-130 90 -260 0Z`, '#FF6B55') +
  coin(x, y + 132, 46) +
  label(x, y + 272, '168元', 60, gold, 800)

const offers = [
  ['招募一名全民经纪人', '红包最高168元'],
  ['推荐客户，带看成功', '立得5元 + 15%分成'],
  ['上传房源，验真通过', '立得5元 + 15%分成'],
  ['好友再招募', '永久享5%分成'],
] as const

/**
 * Cards are 164 high and begin 190 apart, which leaves 26 between them. The fourth ends at 1844,
 * just above the 1850 that `poster` counts from; a fifth would end at 2034 and run into the line
 * below the cards.
 */
const offerCards = (colour: string) =>
  offers
    .map(
      ([deed, reward], index) =>
        rect(50, 1110 + index * 190, 650, 164, '#FFFFFF', 26) +
        label(375, 1168 + index * 190, deed, 32, '#5C6370', 400) +
        label(375, 1238 + index * 190, reward, 50, colour, 800),
    )
    .join('')

interface Design {
  height: number
  headline: [string, string]
  sky: [string, string]
  text: string
  /**
   * Colours the rewards on the offer cards.
   */
  accent: string
  /** Where the app puts the QR code, 205 wide, and the middle of the words that ask to scan it. */
  code: [x: number, y: number]
  words: [x: number, y: number]
}

/**
 * Everything down to the cards has a fixed place, while the foot follows the code. With the code
 * at 2088 the dark ground begins at 2058, and the line above it stands at 1959, about halfway
 * between the cards and the code. The ground is as high as the whole picture, so it reaches past
 * the lower edge wherever it begins. It has to precede the white square and the words, or it would
 * cover them.
 */
const poster =
  ({ height, headline, sky, text, accent, code: [x, y], words }: Design) =>
  () =>
    svg(
      750,
      height,
      shade(750, height, ...sky) +
        circle(690, 90, 170, '#FFFFFF22') +
        circle(375, 760, 300, '#FFFFFF30') +
        label(375, 110, 'KESTROL', 34, text) +
        label(375, 250, headline[0], 116, text, 800) +
        label(375, 390, headline[1], 116, text, 800) +
        redPacket(375, 600) +
        figure(140, 1020, '#3478F6', 3) +
        figure(610, 1020, '#FFFFFF', 3) +
        coin(170, 580, 38) +
        coin(570, 540, 46) +
        coin(660, 630, 26) +
        offerCards(accent) +
        label(375, (1850 + y) / 2 - 10, '扫码注册 › 推客推房 › 领取奖励', 38, text) +
        rect(0, y - 30, 750, height, ink) +
        rect(x, y, 205, 205, '#FFFFFF') +
        label(...words, '扫码成为全民经纪人', 42, gold),
      1,
    )

/**
 * The white square, from 245 to 435 across and from 155 to 345 down, stays blank and is drawn last
 * so that nothing lies on it.
 */
const shareCard = () =>
  svg(
    450,
    360,
    shade(450, 360, '#FF6B55', '#E03A28') +
      label(225, 74, '全民招募，畅分20万', 42, gold, 800) +
      label(225, 120, '扫码参与，抢最高168元红包', 22, '#FFFFFF', 400) +
      coin(120, 250, 66) +
      coin(200, 190, 20) +
      rect(245, 155, 190, 190, '#FFFFFF'),
  )

/** Its lower half is a white card for the number and the code. */
const partTime = () =>
  svg(
    750,
    1280,
    shade(750, 1280, '#FFE14D', '#F5B800') +
      circle(680, 80, 150, '#FFFFFF30') +
      label(375, 200, '轻松做兼职', 104, ink, 800) +
      label(375, 280, '推客赚佣金 · 推房享收益', 36, '#6B5200') +
      stroke('M270 600V440L375 350L480 440V600', '#FFFFFF', 18) +
      coin(375, 490, 56) +
      figure(160, 610, '#3478F6', 2.4) +
      figure(590, 610, ink, 2.4) +
      rect(95, 600, 560, 600, '#FFFFFF', 32) +
      label(375, 1160, '扫码加入，和我一起做兼职', 28, '#5C6370', 400),
  )

/** The pictures of the recruiting campaign, by their names on the file server. */
export const campaignPictures = {
  'static/pellow/poster-1.png': poster({
    height: 2536,
    headline: ['全民招募', '畅分20万'],
    sky: ['#F0503C', '#FF9A4D'],
    text: '#FFFFFF',
    accent: '#F0503C',
    code: [18, 2312],
    words: [486, 2428],
  }),
  'static/pellow/poster-2.png': poster({
    height: 2415,
    headline: ['邀请好友', '一起领红包'],
    sky: ['#FFE14D', '#F5B800'],
    text: ink,
    accent: '#E03A28',
    code: [272, 2088],
    words: [375, 2368],
  }),
  'static/pellow/poster-3.png': poster({
    height: 2415,
    headline: ['身边好房', '变成收入'],
    sky: ['#1D3A8A', '#3478F6'],
    text: '#FFFFFF',
    accent: '#1D3A8A',
    code: [529, 2200],
    words: [265, 2316],
  }),
  'static/pellow/share-card.png': shareCard,
  'static/pellow/share-cover.png': () =>
    svg(500, 400, shade(500, 400, '#FFE14D', '#F5B800') + redPacket(250, 30) + coin(70, 120, 30) + coin(436, 260, 36)),
  'static/parttime/poster.png': partTime,
}
