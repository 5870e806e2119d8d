let loading: ReturnType<typeof load> | undefined

async function load() {
  const [{ initWasm, Resvg }, { default: code }] = await Promise.all([
    import('@resvg/resvg-wasm'),
    import('@resvg/resvg-wasm/index_bg.wasm?url&inline'),
  ])
  // While developing, this file is loaded anew after a change, but the library is not, and refuses a second start.
  await initWasm((await fetch(code)).arrayBuffer()).catch((error) => {
    if (!String(error).includes('Already initialized')) throw error
  })
  return Resvg
}

/**
 * A drawing without words as a PNG. A browser builds a whole document for every SVG picture, on the thread that scrolls the list;
 * pixels are unpacked beside it, like the photos of a real server.
 */
export async function photoOf(drawing: string): Promise<Uint8Array<ArrayBuffer>> {
  const Resvg = await (loading ??= load())
  const painter = new Resvg(drawing)
  const image = painter.render()
  const photo = new Uint8Array(image.asPng())
  image.free()
  painter.free()
  return photo
}
