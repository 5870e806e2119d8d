/** Runs beside the app and cuts the lines of a map. Older web views lack the same here as in the app. */
import '@/runtime/older/language'
import 'maplibre-gl/dist/maplibre-gl-csp-worker'
