/*
 * Adds the entry 我的合同, which opens myContract, in three places.
 */
import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '我的合同', icon: 'file-text', opens: 'myContract', places: { contracts: 40, personalCenter: 280, rent: 110 } }])
