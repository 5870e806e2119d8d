import { refusalIn, type Refused } from './permission'

export type Facing = 'user' | 'environment'

/** The camera gives no picture. */
export class NoCamera extends Error {
  constructor(readonly refused?: Refused) {
    super('无法打开相机')
  }
}

/** A running camera: its picture is in the video element that it was started with. */
export interface Camera {
  /** The picture of this moment. `draw` can write on it. */
  takePhoto(draw?: (context: CanvasRenderingContext2D) => void): Promise<File>
  stop(): void
}

export async function startCamera(video: HTMLVideoElement, facingMode: Facing): Promise<Camera> {
  const stream = await openStream(facingMode)
  video.srcObject = stream
  await video.play().catch(() => {})
  return {
    takePhoto: (draw) => photo(video, draw),
    stop() {
      for (const track of stream.getTracks()) track.stop()
      // A video that still has a stream is kept in memory after its screen has gone.
      if (video.srcObject === stream) video.srcObject = null
    },
  }
}

async function openStream(facingMode: Facing): Promise<MediaStream> {
  try {
    return await navigator.mediaDevices.getUserMedia({ video: { facingMode, width: { ideal: 640 }, height: { ideal: 480 } } })
  } catch (error) {
    throw new NoCamera(await refusalIn(error, 'camera'))
  }
}

async function photo(video: HTMLVideoElement, draw: (context: CanvasRenderingContext2D) => void = () => {}): Promise<File> {
  const canvas = document.createElement('canvas')
  canvas.width = video.videoWidth
  canvas.height = video.videoHeight
  const context = canvas.getContext('2d')!
  context.drawImage(video, 0, 0)
  draw(context)
  const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.85))
  if (!picture) throw new NoCamera()
  return new File([picture], `${Date.now()}.jpg`, { type: 'image/jpeg' })
}
