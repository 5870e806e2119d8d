import { control, divIcon, latLng, layerGroup, map as leafletMap, marker, polyline, tileLayer } from 'leaflet'
import 'leaflet/dist/leaflet.css'
import { settings } from '@/settings'
import type { Point } from './points'

export interface Marker extends Point {
  label?: string | null
  /** What the map is about (the default), a place around it, or the user. */
  kind?: 'main' | 'nearby' | 'me'
}

export interface DrawnMap {
  mark: (markers: Marker[]) => void
  show: (centre: Point, zoom: number, route: Point[]) => void
  remove: () => void
}

const at = ({ latitude, longitude }: Point) => latLng(latitude, longitude)
const rounded = (degrees: number) => Number(degrees.toFixed(6))

/** All that knows the map library, which loads with this file. */
export function drawMap(element: HTMLElement, start: Point, startZoom: number, tapped: (point: Point) => void): DrawnMap {
  const map = leafletMap(element, { center: at(start), zoom: startZoom, zoomControl: false, attributionControl: false, trackResize: false })
  tileLayer(settings.mapTiles, { minZoom: 4, maxZoom: 18 }).addTo(map)
  control.zoom({ position: 'bottomright', zoomInTitle: '放大', zoomOutTitle: '缩小' }).addTo(map)
  map.on('click', ({ latlng }) => tapped({ latitude: rounded(latlng.lat), longitude: rounded(latlng.wrap().lng) }))
  const pins = layerGroup().addTo(map)
  const line = layerGroup().addTo(map)
  const sizes = new ResizeObserver(() => map.invalidateSize())
  sizes.observe(element)
  let shown = ''

  return {
    mark(markers) {
      pins.clearLayers()
      for (const one of markers) pin(one).addTo(pins)
    },

    show(centre, zoom, route) {
      // A screen that only draws itself again leaves the map where the user has moved it.
      const asked = [at(centre), zoom, route.map(at)].join()
      if (asked === shown) return
      shown = asked
      line.clearLayers()
      map.invalidateSize()
      // While it animates a zoom, the library drops the next one; a route often arrives that soon.
      if (!route.length) return void map.setView(at(centre), zoom, zoom === map.getZoom() ? {} : { animate: false })
      const way = polyline(route.map(at), { color: '#fed000', weight: 6, interactive: false }).addTo(line)
      map.fitBounds(way.getBounds(), { maxZoom: zoom, padding: [70, 60], animate: false })
    },

    remove() {
      sizes.disconnect()
      map.remove()
    },
  }
}

function pin({ label, kind = 'main', ...point }: Marker) {
  // Given as a text, the library would read a label as markup.
  const html = label ? Object.assign(document.createElement('span'), { className: 'cut', textContent: label }) : ''
  const icon = divIcon({ html, className: `map-marker ${kind}`, iconSize: [0, 0] })
  return marker(at(point), { icon, interactive: false, keyboard: false, zIndexOffset: kind === 'main' ? 1000 : 0 })
}
