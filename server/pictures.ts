import { own, type PictureKind } from './core'
import { goods } from './drawing/goods'
import { house } from './drawing/house'
import { icon } from './drawing/icon'
import { mapOf } from './drawing/map'
import { paper } from './drawing/paper'
import { portrait } from './drawing/people'
import { plan } from './drawing/plan'
import { room } from './drawing/room'
import { sticker } from './drawing/sticker'
import { team } from './drawing/team'
import { welcome } from './drawing/welcome'

const kinds: Record<PictureKind, (name: string, text: string) => string> = {
  house,
  room,
  plan,
  portrait,
  icon,
  welcome,
  paper,
  map: mapOf,
  sticker,
  goods,
  team,
}

/** The drawn picture of a kind, as SVG. The same name always gives the same picture. */
export const draw = (kind: string, name: string, text: string): string => (own(kinds, kind) ?? house)(name, text)
