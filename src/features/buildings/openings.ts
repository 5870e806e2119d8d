import { settings } from '@/settings'
import { estates, houseModels } from '../../../server/features/estates/estates'
import type { Openings } from '../../../test/openings'

export default {
  '/pages/estateDictionary/estateManage/components/addPage': { params: () => ({ id: estates.all()[0]!.id }) },
  '/pages/estateHouseType/vrTaskPreview': {
    store: () => ({ vrTaskPreviewUrl: `${settings.policyHost}/vrHouse/?hid=houseModel${houseModels.all()[0]!.id}` }),
  },
} satisfies Openings
