import { watch } from 'vue'
import { api } from '@/api'
import { useDraft, type Draft } from '@/controls/forms/draft'
import { useLoad } from '@/controls/lists/load'
import { onLoad, useScreen } from '@/runtime/navigation/screen'
import { choose } from '@/runtime/questions'
import { listingFacts, type RentalContract } from './lease'

type LeaseForm = RentalContract & { currentStep: number }

/** A customer may have left several numbers. Undefined when the agent chooses none. */
async function tenantPhone(customerPhone = ''): Promise<string | undefined> {
  const numbers = [...new Set(customerPhone.split(/[,，;；、]/).flatMap((number) => number.trim() || []))]
  return numbers.length > 1 ? choose(numbers, '请选择承租人的电话') : (numbers[0] ?? '')
}

/** Fills the form for the listing and the customer of a viewing, and goes on with what was left of that very lease. */
export function useNewLease(form: LeaseForm): Draft<LeaseForm> {
  const screen = useScreen()
  const { houseId } = Object.assign(form, listingFacts(screen.options))
  const draft = useDraft(() => (houseId && form.phoneB ? `signInfoForRent:${houseId}:${form.phoneB}` : undefined), form)

  onLoad(async ({ customerPhone }) => {
    const phoneB = await tenantPhone(customerPhone)
    if (phoneB !== undefined) draft.fill({ phoneB })
    else screen.close()
  })

  const known = [
    useLoad(async () => {
      const { data } = await api.getPropertyCertificateListByHouseId({ houseId })
      if (data?.length) draft.fill({ allPropertyCertificateUrlList: data })
    }),
    useLoad(async () => {
      const { data } = await api.getLandlordByHouseId({ houseId })
      draft.fill({ phoneA: data?.landlord1Phone ?? '' })
    }),
  ]
  // The landlord's number can't be typed, so a moment without a network must not cost the lease.
  watch(
    () => form.currentStep,
    () => known.forEach((load) => load.error && void load.reload()),
  )

  return draft
}
