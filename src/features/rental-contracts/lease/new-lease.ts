import { watch, type Ref } from 'vue'
import { api } from '@/api'
import { useLoad } from '@/controls/lists/load'
import { useDraft, type Draft } from '@/controls/saving/draft'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import { choose } from '@/runtime/questions'
import { dateText } from '@/runtime/text/values'
import { listingFacts, type RentalContract } from './lease'

type LeaseForm = RentalContract & { currentStep: number }
/** The parties' numbers as the server knows them. */
export type KnownPhones = Pick<RentalContract, 'phoneA' | 'phoneB'>

/** A customer may have left several numbers. Undefined when the agent chooses none. */
async function tenantPhone(customerPhone = ''): Promise<string | undefined> {
  const numbers = [...new Set(customerPhone.split(/[,，;；、]/).flatMap((number) => number.trim() || []))]
  return numbers.length > 1 ? choose(numbers, '请选择承租人的电话') : (numbers[0] ?? '')
}

/**
 * Fills the form for the listing and the customer of a viewing, and goes on with what was left of that very lease. `leasedUntil`
 * learns until when somebody else has the flat.
 */
export function useNewLease(form: LeaseForm, known: KnownPhones, leasedUntil: Ref<string>): Draft<LeaseForm> {
  const screen = useScreen()
  const { houseId } = Object.assign(form, listingFacts(screen.options))
  const draft = useDraft(() => (houseId && known.phoneB ? `signInfoForRent:${houseId}:${known.phoneB}` : undefined), form)

  function take(phones: Partial<KnownPhones>) {
    Object.assign(known, phones)
    draft.fill(phones)
  }

  onLoad(async ({ customerPhone }) => {
    const phoneB = await tenantPhone(customerPhone)
    if (phoneB !== undefined) take({ phoneB })
    else screen.close()
  })

  const loads = [
    useLoad(async () => {
      const { data } = await api.getPropertyCertificateListByHouseId({ houseId })
      if (data?.length) draft.fill({ allPropertyCertificateUrlList: data })
    }),
    useLoad(async () => {
      const { data } = await api.getLandlordByHouseId({ houseId })
      take({ phoneA: data?.landlord1Phone ?? '' })
      leasedUntil.value = dateText(data?.leasedUntil)
    }),
  ]
  // What a moment without a network has cost needn't be typed.
  watch(
    () => form.currentStep,
    () => loads.forEach((load) => load.error && void load.reload()),
  )

  return draft
}
