/**
 * Every setting of the build. A `VITE_…` variable replaces its default; the defaults reach the practice server that
 * serves the app. `.env.example` lists each, and tells which a build for a real server can't do without.
 */
const env = import.meta.env
const origin = typeof location === 'undefined' ? '' : location.origin
/** The practice server draws some layers; they wouldn't fit a real map. */
const practiceTiles = (layer: string) => (env.VITE_MAP_TILES ? '' : `${origin}/api/map/${layer}/{z}/{x}/{y}.svg`)

export const settings = {
  /** The version that the app tells the server, which offers newer ones. */
  version: env.VITE_APP_VERSION || __VERSION__,
  /** Base address of the server, absolute and ending in "/". */
  baseUrl: env.VITE_BASE_URL || `${origin}/api/`,
  /** No real server is named, so sample data may stand in for what a browser lacks. */
  besidePractice: !env.VITE_BASE_URL,
  /** 16 characters, key and vector of the field encryption; must equal the server's. */
  fieldKey: env.VITE_FIELD_KEY || 'a3f1c05e9b7d2486',
  /** Id of the app at the chat service; without one, chat runs over the practice server. */
  imAppId: Number(env.VITE_IM_APP_ID) || 0,
  /** Whether the packed app has a push service: Android ends an app that asks for one without having it. */
  pushes: Boolean(env.VITE_PUSHES),
  /** The map web service (places, routes, static maps) and its key. */
  mapUrl: env.VITE_MAP_URL || `${origin}/api/map`,
  mapKey: env.VITE_MAP_KEY || '',
  /** Map tiles for the maps that can be moved. */
  mapTiles: env.VITE_MAP_TILES || `${origin}/api/map/tiles/{z}/{x}/{y}.svg`,
  /** Tiles of what can be laid over these maps. One without an address isn't offered. */
  mapLayers: {
    traffic: env.VITE_MAP_TRAFFIC || practiceTiles('traffic'),
    places: env.VITE_MAP_PLACES || practiceTiles('places'),
    buildings: env.VITE_MAP_BUILDINGS || '',
    indoor: env.VITE_MAP_INDOOR || '',
  },
  /** "longitude,latitude" of a browser that can't tell where it is: only beside the practice server. */
  practicePlace: env.VITE_BASE_URL ? '' : '104.0657,30.6574',
  /** Where people sign in at the office; beside the practice server it is the place of test servers. */
  officePlace: env.VITE_OFFICE_PLACE || (env.VITE_BASE_URL ? '104.08457,30.462099' : '104.037584,30.483436'),
  fileServer: env.VITE_FILE_SERVER || `${origin}/api/files/`,
  /** Where the pictures of the login screen lie: 1.svg to 5.svg. */
  welcomePictures: env.VITE_WELCOME_PICTURES || `${origin}/api/pictures/welcome/`,
  vrPage: env.VITE_VR_PAGE || `${origin}/api/vr`,
  /** Where the VR page gets its rooms. */
  vrFiles: env.VITE_VR_FILES || `${origin}/api/files/`,
  /** The app that shoots VR: the link that starts it, and the page that offers it. */
  vrApp: { link: env.VITE_VR_APP_LINK || 'vrshooting://login', downloadPage: env.VITE_VR_APP_PAGE || `${origin}/api/vr-app` },
  /** How the share links of the outside listings platform begin. */
  shareLinkPrefix: env.VITE_SHARE_LINK_PREFIX || 'https://m.listings.example/',
  /** Account id of the mini program, and the web page that stands for its cards where they can't be sent. */
  miniProgramId: env.VITE_MINI_PROGRAM_ID || '',
  miniProgramPage: env.VITE_MINI_PROGRAM_PAGE || `${origin}/api/mini-program`,
  /** Stands for a listing without a picture in what is shared. */
  noHousePicture: env.VITE_NO_HOUSE_PICTURE || `${origin}/api/pictures/house/0.png`,
  /** The illustration behind a listing's case card. */
  casePicture: env.VITE_CASE_PICTURE || `${origin}/api/pictures/house/7.png`,
  /** The project whose reports name the agent's region, and the one that takes zeros for the stars of a copied number. */
  regionProjectId: Number(env.VITE_REGION_PROJECT_ID) || 115,
  zeroFillProjectId: Number(env.VITE_ZERO_FILL_PROJECT_ID) || 143,
  /** What the agency is called in a report that is copied for a developer, and JSON text of the templates for that copy. */
  agencyName: env.VITE_AGENCY_NAME || 'Domvio',
  reportTemplates: env.VITE_REPORT_TEMPLATES || '',
  /** The app's id at Alipay, and the URL scheme by which Alipay comes back to it on iOS. */
  alipay: { appId: env.VITE_ALIPAY_APP_ID || '', urlScheme: env.VITE_ALIPAY_URL_SCHEME || 'korvaneAgent' },
  /** Takes complaints about chats and withdrawals: the number, and the extension behind it. */
  serviceNumber: env.VITE_SERVICE_NUMBER || '02885001000',
  serviceExtension: env.VITE_SERVICE_EXTENSION || '801',
  /** The company's registered name. */
  companyName: env.VITE_COMPANY_NAME || '成都示例房地产经纪有限公司',
  policyHost: env.VITE_POLICY_HOST || `${origin}/api/policy`,
  /** The agency's web site, where people without the app see the pages that agents share. */
  publicWeb: env.VITE_PUBLIC_WEB || `${origin}/api`,
  /** Where a newer version of the app is offered, when it cannot install itself. */
  storePage: env.VITE_STORE_PAGE || `${origin}/api/store`,
  /** Base address of the second server, which takes the pictures of applicants. */
  joiningPictures: env.VITE_JOINING_PICTURES || `${origin}/api/`,
  /** Hosts besides the ones above whose pages the app may show, joined by ",". */
  webHosts: (env.VITE_WEB_HOSTS || '').split(',').filter(Boolean),
  /** Public key (Ed25519, Base64) that an update package must be signed with. Without it nothing is installed. */
  updateKey: env.VITE_UPDATE_KEY || '',
}
