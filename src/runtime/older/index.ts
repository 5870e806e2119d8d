/** What the app and its libraries take for granted, for the web views that lack it. Only those load this. */
import './inert'
import './language'
import './older.css'
import './shapes'
import { pictureOf } from './pictures'
import { randomId } from './random-id'

crypto.randomUUID ??= randomId
window.createImageBitmap ??= pictureOf as typeof createImageBitmap
window.AudioContext ??= Reflect.get(window, 'webkitAudioContext')
