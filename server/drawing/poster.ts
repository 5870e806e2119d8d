import { circle, label, path, rect, shade, stroke, svg } from './svg'

const ink = '#1F2329'
const grey = '#C3C9D3'

const skyline = [70, 110, 50, 130, 90, 60, 120, 80, 140, 60]
  .map((height, index) => rect(index * 76, 1070 - height * 3, 66, height * 3, '#FFFFFF38', 6))
  .join('')

/** A white card for the photos and the house's name, and a dark foot for the agent. */
const background = () =>
  svg(
    750,
    1324,
    shade(750, 1324, '#FFE14D', '#F5B800') +
      circle(680, 70, 150, '#FFFFFF30') +
      circle(40, 300, 90, '#FFFFFF30') +
      skyline +
      label(382, 210, '独家好房', 112, ink, 800) +
      label(382, 300, '业主信赖 · 单边签约', 36, '#6B5200') +
      rect(80, 376, 605, 664, '#FFFFFF', 24) +
      rect(0, 1070, 750, 254, ink) +
      stroke('M80 1220H670', '#FFFFFF26', 2) +
      label(375, 1278, '好房子，遇见懂它的人', 26, '#FEE14D', 400),
  )

const noPhoto = () =>
  svg(
    255,
    203,
    rect(0, 0, 255, 203, '#F0F2F5') +
      stroke('M88 88L128 54L168 88M98 82V120H158V82M120 120V98H136V120', grey, 6) +
      label(128, 160, '暂无图片', 20, '#9AA1AD', 400),
  )

const noAvatar = () => svg(76, 76, rect(0, 0, 76, 76, '#F0F2F5') + circle(38, 30, 14, grey) + path('M10 76q2 -28 28 -28t28 28Z', grey))

/** The fixed pictures of a listing's poster, by their names on the file server. */
export const posterPictures = {
  'static/poster-bg.png': background,
  '20230613103239580LBZ00134.png': noPhoto,
  '20230613102941227NUS06503.png': noAvatar,
}
