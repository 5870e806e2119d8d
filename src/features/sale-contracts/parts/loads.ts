import { api, messageOf, Refusal } from '@/api'
import { mask } from '@/runtime/questions/mask'
import type { Value } from '@/runtime/text/values'

/** What a screen can't do without: the failure that it shows has the server's words, or these. */
export async function essential<T>(load: Promise<T | null | undefined>, otherwise: string): Promise<T> {
  const loaded = await load.catch((error: unknown) => {
    throw error instanceof Refusal ? new Refusal(messageOf(error, otherwise), error.code, error.reply) : error
  })
  if (!loaded) throw new Refusal(otherwise, 500)
  return loaded
}

/** Nothing can be typed until the form is filled in. */
export async function masked(load: () => Promise<unknown>): Promise<void> {
  const uncover = mask('请稍等...')
  try {
    await load()
  } finally {
    uncover()
  }
}

export const loadApplication = (id: Value, otherwise = '签约详情获取失败！') =>
  essential(
    api.getApplyContractInfoById({ applyContractId: Number(id) }).then(({ data }) => data),
    otherwise,
  )

export const loadHouse = (houseId: Value, more: { delEmpId?: Value; customerPhone?: string } = {}) =>
  essential(
    api.getHouseInfoById({ houseId: Number(houseId), ...more }).then(({ data }) => data),
    '房源信息获取失败！',
  )
