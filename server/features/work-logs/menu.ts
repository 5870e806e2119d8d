/*
 * Adds the menu entry that opens `logsList`, for the `management` types.
 */
import { management } from '../../../src/api/codes/type-groups'
import { menuEntries } from '../../common/menus/entries'

menuEntries([{ desc: '工作日志', icon: 'notebook-pen', opens: 'logsList', places: { personalCenter: 40 }, types: management }])
