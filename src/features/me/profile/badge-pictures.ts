import { fileOf } from '@/runtime/phone/transfer'

/** `NoWatermarkFigure`: the photos of the round and of the square avatar, and a finished work card. */
export type StoredFigure = Partial<Record<'url' | 'workPhoto' | 'squarePhoto', string | null>>

type CardTexts = Record<'nickName' | 'name' | 'title' | 'employeeNo', string>

type Pen = CanvasRenderingContext2D
type Box = [x: number, y: number, width: number, height: number]

const [yellow, orange] = ['#fee14d', '#e57614']
/** Pixels for each unit of the measures below. */
const sharpness = 2

async function imageOf(address: string): Promise<HTMLImageElement> {
  // Drawn straight from another host, a picture would lock the canvas.
  const image = Object.assign(new Image(), { src: URL.createObjectURL(await fileOf(address)) })
  await image.decode().finally(() => URL.revokeObjectURL(image.src))
  return image
}

function fill(pen: Pen, colour: string, ...box: Box) {
  pen.fillStyle = colour
  pen.fillRect(...box)
}

function write(pen: Pen, text: string, x: number, y: number, size: number, room: number) {
  pen.font = `600 ${size}px sans-serif`
  pen.fillText(text, x, y, room)
}

/** A plain figure stands for a photo that is missing. */
async function photo(pen: Pen, address: string | null | undefined, ...box: Box) {
  if (address) return pen.drawImage(await imageOf(address), ...box)
  const [x, y, width, height] = box
  fill(pen, '#eef0f3', ...box)
  pen.fillStyle = '#c4c9d2'
  pen.beginPath()
  pen.arc(x + width / 2, y + height * 0.4, width * 0.18, 0, 2 * Math.PI)
  pen.fill()
  pen.beginPath()
  pen.ellipse(x + width / 2, y + height, width * 0.36, height * 0.36, 0, Math.PI, 0)
  pen.fill()
}

/** The band with the agency's name at the foot of both avatars, and their rim. */
function frame(pen: Pen, rim: Path2D) {
  fill(pen, yellow, 0, 164, 200, 36)
  Object.assign(pen, { fillStyle: '#1f2329', textAlign: 'center', strokeStyle: yellow, lineWidth: 12 })
  pen.stroke(rim)
  write(pen, 'Domvio', 100, 186, 18, 100)
}

async function avatar(pen: Pen, address: string | null | undefined, shape: 'round' | 'square') {
  const rim = new Path2D()
  if (shape === 'round') rim.arc(100, 100, 100, 0, 2 * Math.PI)
  else rim.rect(0, 0, 200, 200)
  pen.clip(rim)
  await photo(pen, address, 0, 0, 200, 200)
  frame(pen, rim)
}

async function card(pen: Pen, address: string | undefined, { nickName, name, title, employeeNo }: CardTexts) {
  await photo(pen, address, 129, 100, 174, 180)
  fill(pen, '#fff', 129, 260, 174, 20)
  fill(pen, yellow, 30, 0, 300, 72)
  fill(pen, yellow, 30, 0, 72, 450)
  fill(pen, yellow, 30, 426, 300, 24)
  fill(pen, yellow, 324, 0, 6, 450)
  pen.fillStyle = '#1f2329'
  write(pen, 'Domvio', 129, 48, 32, 174)
  pen.fillStyle = orange
  write(pen, nickName, 156, 318, 30, 166)
  for (const [index, line] of [`姓名：${name}`, `职务：${title}`, `工号：${employeeNo}`].entries())
    write(pen, line, 156, 348 + index * 20, 15, 166)
}

async function drawn(
  name: string,
  width: number,
  height: number,
  quality: number,
  draw: (pen: Pen) => Promise<void>,
): Promise<File | undefined> {
  const canvas = Object.assign(document.createElement('canvas'), { width: width * sharpness, height: height * sharpness })
  const pen = canvas.getContext('2d')
  if (!pen) return undefined
  pen.scale(sharpness, sharpness)
  fill(pen, '#fff', 0, 0, width, height)
  await draw(pen)
  const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality))
  return blob ? new File([blob], `${name}.jpg`, { type: blob.type }) : undefined
}

/**
 * The round avatar, the square one and the work card, from a new photo or else from what is stored. None where the phone
 * has no memory left to draw.
 */
export async function drawBadge(newPhoto: string | undefined, stored: StoredFigure, texts: CardTexts): Promise<File[]> {
  const finished = newPhoto ? undefined : stored.squarePhoto
  const pictures = await Promise.all([
    drawn('round', 200, 200, 1, (pen) => avatar(pen, newPhoto ?? stored.url, 'round')),
    drawn('square', 200, 200, 0.5, (pen) => avatar(pen, newPhoto ?? stored.workPhoto, 'square')),
    drawn('card', 350, 450, 0.5, (pen) => (finished ? photo(pen, finished, 0, 0, 350, 450) : card(pen, newPhoto, texts))),
  ])
  return pictures.every((one) => one !== undefined) ? pictures : []
}
