export { dataMenuTable, openArea, type Area } from './hub/sections'
