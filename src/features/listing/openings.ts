/*
 * Lists the page paths of the listing screens with the parameters to open each of them with, taken
 * from the sample records of the server. A page has one opening or an array of them, and an empty
 * object where it needs no parameters. Parameters are functions, so the records are searched when
 * an opening is used and not when the module loads.
 */
import { viewingStates } from '@/api/codes/viewings'
import { listings, type HouseListing } from '../../../server/common/records/listings'
import { takeLooks } from '../../../server/common/records/viewings'
import { outsideListings, shareLinkOf } from '../../../server/features/listing-entry/share-codes/outside-listings'
import { openDays, openHouseVisits } from '../../../server/features/listing/listing-records'
import { ownListing } from '../../../test/listing-samples'
import type { Openings } from '../../../test/openings'

/**
 * Hidden listings are passed over. The `!` only quiets the compiler: without a match the result is
 * undefined, and reading its `id` throws.
 */
const listed = (test: (one: HouseListing) => boolean) => listings.find((one) => !one.hidden && test(one))!
const forSale = () => listed(({ tradeType }) => tradeType === '出售')
const rental = () => ownListing('出租')
/**
 * Goes from the first recorded visit to its open day and on to the house, so the pages opened with
 * it have a visit to show.
 */
const visited = () => openDays.the(openHouseVisits.all()[0]!.openDayId).houseId
/**
 * The first house of a finished viewing, so that the viewing's page has something to list.
 */
const shown = () => takeLooks.find(({ STATUS }) => STATUS === viewingStates.done)!.houseIds[0]

const sale = '/pages/house/secondHouseDetailNew'
/**
 * Reaches the result page as JSON text in `datas`, together with the title 组合贷款.
 */
const loan = { sdmoney: 50, sdyear: 2, sdlilv: 0.0475, gjjmoney: 20, gjjyear: 1, gjjlilv: 0.0325 }

/**
 * `satisfies` checks the entries against `Openings` but keeps their exact type.
 */
export default {
  [`${sale}/secondHouseDetailNew`]: [
    { params: () => ({ id: visited() }) },
    { as: '1006', params: () => ({ houseId: rental().id, chat: true, tradeType: '出租' }) },
  ],
  [`${sale}/pages/followDetail/followDetail`]: { params: () => ({ houseId: forSale().id, maintainerId: forSale().employeeUuid }) },
  [`${sale}/pages/takeLookDetail/index`]: { params: () => ({ houseId: shown() }) },
  [`${sale}/pages/houseStatusDetail/houseStatusDetail`]: { params: () => ({ houseId: forSale().id, type: '出售' }) },
  [`${sale}/pages/surveyUpload/surveyUpload`]: { params: () => ({ id: forSale().id, propertyUuid: '', listType: 1 }) },
  [`${sale}/pages/scanImagesForSurvey/scanImagesForSurvey`]: {
    // Takes the share link of the first outside listing; with no such listing `url` is undefined.
    params: () => ({ houseId: forSale().id, url: outsideListings.all().map(shareLinkOf)[0] }),
  },
  [`${sale}/pages/houseAnalyzeReport/houseAnalyzeReport`]: { params: () => ({ id: forSale().id }) },
  [`${sale}/pages/houseCaseDetail/houseCaseDetail`]: { params: () => ({ id: forSale().id }) },
  '/pages/house/openHouseRecord/openHouseRecord': { params: () => ({ houseId: visited() }) },
  '/pages/house/rent-house/index': [
    { params: () => ({ id: rental().id, DHouseId: rental().houseId }) },
    { params: () => ({ id: '', DHouseId: rental().houseId, isOperation: '出租' }) },
  ],
  '/pages/myHouseForSecond/myHouseForSecond': {},
  '/pages/myCollectionHouse/myCollectionHouse': {},
  '/pages/houseLoanCalculator/houseLoanCalculator': {},
  '/pages/houseLoanCalculator/result': { params: () => ({ title: '组合贷款', datas: JSON.stringify(loan) }) },
} satisfies Openings
