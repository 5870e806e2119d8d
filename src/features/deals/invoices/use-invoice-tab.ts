/*
 * Loads the companies of a month page by page and takes the rebate rows and totals from the same
 * replies. The latest fitting reply is kept together with its month, so that rows and totals of
 * another month are not shown after a change.
 */
import { computed, reactive, shallowRef, type Ref } from 'vue'
import { api } from '@/api'
import { invoiceStates } from '@/api/codes/deals'
import { usePages } from '@/controls/lists/load'
import { addressesOf } from '@/controls/media/tiles'
import { moneyText, type Value } from '@/runtime/text/values'
import type { Pictures } from '../pictures'
import type { InvoiceMonth, TaxRebate, TaxRebateInvoice } from './billing'

export const picturesOf = ({ imageList }: TaxRebateInvoice): Pictures => imageList?.[0]?.fileList

/**
 * An `imageList` that is null or absent is not due either: only an empty array counts as having no
 * pictures yet.
 */
const isDue = ({ sumAmount, imageList }: TaxRebateInvoice) => Number(sumAmount) > 0 && imageList?.length === 0
const isHandedIn = (rebate: TaxRebateInvoice) => addressesOf(picturesOf(rebate)).length > 0

/** The invoices of a month that are still `open`, or those that were handed in. */
export function useInvoiceTab(open: boolean, month: Ref<string>, deptId: string) {
  const answered = shallowRef<{ startDate: string; data: InvoiceMonth | null }>()
  const companies = usePages<TaxRebate>(
    async (page) => {
      // Read once before the request, because the month can change while it is under way.
      const startDate = month.value
      const { data } = await api.selectTaxRebate({
        searchText: '',
        ...page,
        startDate,
        deptId,
        needCityId: true,
        ...(open && { status: invoiceStates.open }),
      })
      // A late reply for a month that is no longer chosen must not overwrite the newer one.
      if (startDate === month.value) answered.value = { startDate, data }
      return data?.list ?? null
    },
    { pageSize: 10, watch: month, changed: 'deals' },
  )

  const ofMonth = computed(() => (answered.value?.startDate === month.value ? answered.value.data : null))
  return reactive({
    open,
    companies,
    rebates: computed(() => (ofMonth.value?.taxRebateData ?? []).filter(open ? isDue : isHandedIn)),
    totals: computed(() => {
      const { sumPaidPerformance, sumAmount } = ofMonth.value?.hashMap ?? {}
      // A dash stands until the month has its reply; after that a missing sum is written as zero.
      const written = (amount: Value) => (answered.value?.startDate === month.value ? moneyText(amount ?? 0) : '—')
      return `总开票金额：${written(sumPaidPerformance)} ， 总返税金额： ${written(sumAmount)}`
    }),
  })
}

export type InvoiceTab = ReturnType<typeof useInvoiceTab>
