import { computed, inject, provide, type InjectionKey } from 'vue'
import { complaintsOf } from '@/controls/forms/check'
import { useScreen } from '@/runtime/navigation/screen'
import { tell } from '@/runtime/questions'
import { commissionRules, houseRules, partyRules, termRules } from '../contract/checks'
import { makeChoice } from '../contract/choices'
import { paysAtOnce, restOf } from '../contract/derived'
import { choices, emptyContract, type ChoiceName, type SaleContract } from '../contract/record'

const overThePrice = {
  propertyDeposit: '请仔细检查成交价格、定金金额以及物业保证金,定金金额以及物业保证金之和不能超过成交价格！',
  firstPayMoney: '请仔细检查成交价格、定金金额、物业保证金以及首付金额,定金金额、物业保证金以及首付金额之和不能超过成交价格！',
}

const key: InjectionKey<ReturnType<typeof provideContract>> = Symbol('sale contract')

/** Hands the contract to the cards of a form. */
export function provideContract(contract: SaleContract, older: boolean) {
  const { visible } = useScreen()
  let asking = false

  /** When the parts exceed the price, the last of them is taken back; if that doesn't help, it is said once more. */
  async function checkAmounts(): Promise<void> {
    if (asking || !visible.value || contract.makePrice === '') return
    asking = true
    const last = paysAtOnce(contract) ? 'propertyDeposit' : 'firstPayMoney'
    while (restOf(contract, older) < 0) {
      await tell({ title: '温馨提示', text: overThePrice[last] })
      if (!visible.value || !Number(contract[last])) break
      contract[last] = ''
    }
    asking = false
  }

  function choose<Name extends keyof SaleContract>(name: Name, value: SaleContract[Name]): void {
    makeChoice(contract, name, value)
    if (name === 'isSigned' || name === 'deliveryWay') void checkAmounts()
  }

  function lackedBy(one: SaleContract) {
    const rules = [...houseRules(one, older), ...partyRules(one, older), ...termRules(one, older), ...commissionRules(one)]
    return complaintsOf(rules).map(({ field }) => field)
  }
  /** What a contract with these choices has to have. It follows from them alone, so that no letter that is typed asks for it again. */
  const needed = computed(() => {
    const names = Object.keys(choices) as ChoiceName[]
    const chosen: SaleContract = { ...emptyContract(), ...Object.fromEntries(names.map((name) => [name, contract[name]])) }
    return new Set([...lackedBy(chosen), ...names.filter((name) => lackedBy({ ...chosen, [name]: '' }).includes(name))])
  })
  /** Whether the contract isn't complete without a field, which then has a star. */
  const needs = (name: keyof SaleContract): boolean => needed.value.has(name)

  const context = { contract, older, choose, checkAmounts, needs }
  provide(key, context)
  return context
}

export const useContract = () => inject(key)!
