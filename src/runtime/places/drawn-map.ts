import { Map as Ground, Marker as Pin, NavigationControl, setWorkerUrl, type GeoJSONSource, type StyleSpecification } from 'maplibre-gl'
import 'maplibre-gl/dist/maplibre-gl.css'
import { report } from '@/runtime/report'
import { settings } from '@/settings'
// oxlint-disable-next-line import/default -- `&url` gives the file's address
import worker from './map-worker?worker&url'
import type { Marker, Point } from './points'

export interface DrawnMap {
  mark: (markers: Marker[]) => void
  show: (centre: Point, zoom: number, route: Point[]) => void
  /** Only these of the layers lie over the map. */
  lay: (layers: MapLayer[]) => void
  remove: () => void
}

export type MapLayer = keyof typeof settings.mapLayers

// The library starts a plain script, which only the build makes of our worker.
setWorkerUrl(import.meta.env.DEV ? '/node_modules/maplibre-gl/dist/maplibre-gl-csp-worker.js' : worker)

const at = ({ longitude, latitude }: Point): [number, number] => [longitude, latitude]
const rounded = (degrees: number) => Number(degrees.toFixed(6))
/** The library counts zooms by tiles of twice the size. */
const zoomed = (zoom: number) => zoom - 1

const tiles = (address: string) => ({ type: 'raster' as const, tiles: [address], tileSize: 256, minzoom: 3, maxzoom: 18 })
const line = (points: Point[]) => ({ type: 'LineString' as const, coordinates: points.map(at) })
const layers = Object.entries(settings.mapLayers).filter(([, address]) => address)

const style: StyleSpecification = {
  version: 8,
  sources: {
    ground: tiles(settings.mapTiles),
    ...Object.fromEntries(layers.map(([name, address]) => [name, tiles(address)])),
    route: { type: 'geojson', data: line([]) },
  },
  layers: [
    { id: 'ground', type: 'raster', source: 'ground' },
    ...layers.map(([name]) => ({ id: name, type: 'raster' as const, source: name, layout: { visibility: 'none' as const } })),
    { id: 'route', type: 'line', source: 'route', layout: { 'line-cap': 'round' }, paint: { 'line-color': '#fed000', 'line-width': 6 } },
  ],
}

const locale = {
  'Map.Title': '地图',
  'NavigationControl.ZoomIn': '放大',
  'NavigationControl.ZoomOut': '缩小',
  'NavigationControl.ResetBearing': '转回正北',
}

/**
 * All that knows the map library, which loads with this file. It throws where the phone can't draw the map; `missing` is
 * called when not one tile can be had.
 */
export function drawMap(
  container: HTMLElement,
  start: { centre: Point; zoom: number },
  { tapped, missing }: { tapped: (point: Point) => void; missing: () => void },
): DrawnMap {
  const map = new Ground({
    container,
    style,
    locale,
    center: at(start.centre),
    zoom: zoomed(start.zoom),
    minZoom: 3,
    maxZoom: 18,
    attributionControl: false,
    // Tiles load as pictures, of whatever kind.
    refreshExpiredTiles: false,
  })
  map.addControl(new NavigationControl({ visualizePitch: true }), 'bottom-right')
  map.on('click', ({ lngLat }) => tapped({ latitude: rounded(lngLat.lat), longitude: rounded(lngLat.wrap().lng) }))

  let drawn = false
  map.on('sourcedata', ({ sourceId, tile }) => (drawn ||= sourceId === 'ground' && !!tile))
  map.on('error', (event: { error: Error; sourceId?: string; tile?: unknown }) => {
    if (!event.tile) report(event.error)
    else if (event.sourceId === 'ground' && !drawn) missing()
  })

  let pins: Pin[] = []
  let shown = ''
  const styled = new Promise((done) => void map.once('style.load', done))

  return {
    mark(markers) {
      for (const one of pins) one.remove()
      pins = markers.map((one) => new Pin({ element: pin(one), anchor: 'center' }).setLngLat(at(one)).addTo(map))
    },

    show(centre, zoom, route) {
      // A screen that only draws itself again leaves the map where the user has moved it.
      const asked = [at(centre), zoom, route.map(at)].join()
      if (asked === shown) return
      shown = asked
      void styled.then(() => map.getSource<GeoJSONSource>('route')!.setData(line(route)))
      if (!route.length) return void map.easeTo({ center: at(centre), zoom: zoomed(zoom), duration: 300 })
      const sides = [Math.min, Math.max].map((most): [number, number] => [
        most(...route.map(({ longitude }) => longitude)),
        most(...route.map(({ latitude }) => latitude)),
      ])
      map.fitBounds(sides as [[number, number], [number, number]], {
        maxZoom: zoomed(zoom),
        padding: { top: 70, bottom: 60, left: 70, right: 70 },
        duration: 300,
      })
    },

    lay(wanted) {
      void styled.then(() => {
        for (const [name] of layers) map.setLayoutProperty(name, 'visibility', wanted.includes(name as MapLayer) ? 'visible' : 'none')
      })
    },

    remove: () => map.remove(),
  }
}

function pin({ label, kind = 'main' }: Marker) {
  const element = Object.assign(document.createElement('div'), { className: `map-marker ${kind}` })
  if (label) element.append(Object.assign(document.createElement('span'), { className: 'cut', textContent: label }))
  return element
}
