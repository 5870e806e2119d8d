/*
 * Lets a record change hands or state while somebody else is at work on it, and checks what each
 * side then sees. The practice server runs in the same process, so the tests pick and adjust its
 * records directly, and read them again afterwards. One person acts on the phone's screens, while
 * another sends requests to the same server through `colleague`. The order counts: the change has
 * to fall between opening a screen and acting on it, or after something was booked.
 */
import { expect, test } from 'vitest'
import { applicationStates } from '@/api/codes/approvals'
import { shareStates } from '@/api/codes/customers'
import { choiceStates, verifications } from '@/api/codes/listings'
import { reportStates } from '@/api/codes/new-houses'
import { viewingStates, viewingTrades } from '@/api/codes/viewings'
import { waitingApplications } from '../server/common/approvals/applications'
import { customers } from '../server/common/records/customers'
import { listings } from '../server/common/records/listings'
import { takeLooks } from '../server/common/records/viewings'
import { accounts, mainAgent } from '../server/common/seeding/accounts'
import { newHouses, reports } from '../server/features/new-houses/new-houses'
import { signApplications } from '../server/features/sale-contracts/sign-applications'
import { colleague } from './ask'
import { startPhone, type Phone } from './phone'

/** The main agent's next viewing with a buyer. */
const booked = () =>
  takeLooks.find((one) => one.employeeId === mainAgent && one.STATUS === viewingStates.toDo && one.trade === viewingTrades.buy)!

/**
 * Fills in the sign application, which must be open already, and sends it.
 */
async function applyForSigning(phone: Phone) {
  await phone.tap('女')
  await phone.tap('预计签约时间')
  await phone.tap('确定')
  await phone.tap('售后人员')
  await phone.tapOn('.search-picker .found')
  await phone.tap('按揭付款')
  await phone.tap('提交')
}

test('a listing is sold while a colleague applies for its signing: he is refused, and sees it in his viewing', async () => {
  const phone = await startPhone({ as: '1005' })
  const look = booked()
  // Changes the server's own record and gives it back. The listing now belongs to the store owner,
  // so that 1004 can change its trade state below while 1005 applies.
  const listing = Object.assign(listings.the(look.houseIds[0]), { employeeUuid: accounts.storeOwner })
  const maintainer = await colleague(phone.server, '1004')
  // Counted beforehand, as there may be seeded applications already.
  const filed = signApplications.all().length

  phone.open('lookDetail', { takeLookId: look.id, status: viewingStates.toDo })
  await phone.tap('发起签约')
  await phone.tap('确定')
  await phone.sees('签约申请')
  // The form is already open when the listing is sold, so only the server can refuse what is sent
  // from it.
  await maintainer.ask('modifyHouseResource', { id: listing.id, operationType: 'tradeStatus', tradeStatus: '他售' })
  await applyForSigning(phone)
  await phone.sees('的状态为“他售”，不能申请签约')
  expect(signApplications.all()).toHaveLength(filed)

  // The filled-in form asks before it is left, hence the second tap.
  phone.back()
  await phone.tap('离开')
  await phone.sees('他售')
  await phone.idle()
  // This time the refusal comes on choosing the listing, before any form opens.
  await phone.tap('发起签约')
  await phone.tap('确定')
  await phone.sees('不能签约')
})

test('a customer is handed over with what is booked and planned; into a pool he goes without', async () => {
  const phone = await startPhone({ as: '1004' })
  const look = booked()
  // The customer must be the main agent's own, as it is that agent who plans, gives back and hands
  // over below.
  const customer = Object.assign(customers.the(look.customerId), { employeeId: mainAgent, isShare: shareStates.own })
  const keeper = await colleague(phone.server, '1005')
  const customerIdList = JSON.stringify([customer.id])
  const followTime = `${look.lookDate} 08:00:00`
  await keeper.ask('saveCustomerFollowPlan', { customerId: customer.id, followType: '带上户型图', followPlan: '周末前', followTime })

  // Tried before the transfer, while the customer is still the keeper's. The booked viewing holds
  // him back from the pool.
  expect((await keeper.ask('returnPublicSea', { customerIdList, deptId: customer.deptId })).responseMessage).toContain('待进行的带看')
  const report = reports.find((one) => one.employeeId === mainAgent && one.status === reportStates.valid)!
  // Ties the report to this customer by name and phone, so that the transfer has a report to take
  // along.
  report.customers = [{ name: customer.name, sex: '男', phone: customer.phoneNumber }]
  await keeper.ask('transferCustomer', { customerIdList, employeeId: accounts.storeOwner })
  expect(report.employeeId).toBe(accounts.storeOwner)
  phone.open('chatDetails', { conversationID: 'C2Cadministrator' })
  // The new agent learns of it in a chat message, and tapping that leads to the report.
  await phone.tap(`李思琪将客户${customer.name}转给了您，${newHouses.the(report.newHouseId).name}的报备由您跟进。`)
  await phone.sees('报备详情')
  await phone.sees(customer.name)

  phone.open('toTakeLookAt')
  await phone.sees(`带看ID:${look.id}`)
  phone.open('followUpPlan')
  await phone.sees('带上户型图')
  // The viewing has gone over too, so the one who booked it can no longer cancel it.
  expect((await keeper.ask('request.employeeCancelTakeLook', { id: look.id, remark: '不看了' })).responseMessage).toBe('只能操作自己的带看')
})

test('a listing is sold while its head decides whether it becomes a choice one: it doesn’t', async () => {
  const phone = await startPhone({ as: '1004' })
  // Own, for sale, verified and not yet a choice one: all four hold before the application is
  // made.
  const listing = listings.find(
    (one) =>
      one.employeeUuid === mainAgent &&
      one.tradeStatus === '有效' &&
      one.checkReal === verifications.done &&
      one.isHot === choiceStates.ordinary,
  )!
  const maintainer = await colleague(phone.server, '1005')
  await maintainer.ask('saveCommonApplication', { approvalType: '精选好房审批', businessKeyList: [listing.id] })
  const application = waitingApplications('精选好房审批').at(-1)!
  // The first step must lie with the account on the phone, or the approval below wouldn't be its
  // to give.
  expect(application.steps[0]!.approveEmployeeId).toBe(accounts.storeOwner)

  phone.open('choicenessApply', { id: application.id, status: applicationStates.waiting })
  await phone.sees(listing.propertyNo)
  // Sold while the application is open on the head's screen, which still offers to agree.
  await maintainer.ask('modifyHouseResource', { id: listing.id, operationType: 'tradeStatus', tradeStatus: '他售' })
  await phone.tap('同意')
  await phone.tap('确定')
  await phone.sees('该申请已撤销')
  // The late approval mustn't have marked the listing after all.
  expect(listing.isHot).toBe(choiceStates.ordinary)
})
