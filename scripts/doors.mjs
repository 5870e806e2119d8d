/** Finds screens that nobody gets to: no menu, to-do or other screen names them. */
import { screens } from './screens.mjs'
import { sources, tell } from './sources.mjs'

/** They are promised to others, who open them by their address. */
const promised = new Set(['/pages/houseStatusChangeConfirm/changeHistory/changeHistory', '/pages/wallet/alipayPwdSet'])

const opening = [...sources].filter(([file]) => !/^test\/|\.(test|d)\.ts$|\/((first-)?screens|openings|aliases)\.ts$/.test(file))
const named = new Set(opening.flatMap(([, text]) => text.match(/(?<=['`"])\/?[\w/-]+(?=['`"?])/g) ?? []))

tell(
  screens
    .filter(({ address, names }) => !promised.has(address) && ![address, address.slice(1), ...names].some((name) => named.has(name)))
    .map(({ file, address }) => `${file}: no menu and no other screen opens ${address}`),
)
