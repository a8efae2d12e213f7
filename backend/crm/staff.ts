import { ok, type Area } from '../core.ts'
import { chosenStores, stores, storesFor } from '../regions.ts'
import { users } from '../users.ts'

/** Consultants who have no account here, one for each store. */
export const consultants = '褚晓燕 卓文斌 车丽娜 侯志强 连雅芳 席俊杰 敖慧敏 隋国栋 池美玲 阳光明'
  .split(' ')
  .map((nickName, index) => ({ uid: String(2101 + index), nickName, phone: `1380026${2101 + index}` }))
const SALES = ['sale_ylgw', 'crm_role_sale']

interface Ask {
  roleKeyList?: string[]
  storeId?: string
  zoneIdList?: string[]
}

/** Who can follow customers up in some stores: those with an account here, and the stores' consultants. */
function staffOf({ roleKeyList = [], storeId, zoneIdList }: Ask) {
  const asked = chosenStores(stores, zoneIdList, [storeId])
  const own = users.filter(
    (user) =>
      user.roles.some(({ roleKey }) => roleKeyList.includes(roleKey)) &&
      storesFor(user).some((store) => asked.includes(store)),
  )
  const others = consultants.filter((_, index) => asked.includes(stores[index]!))
  const isForSales = roleKeyList.some((key) => SALES.includes(key))
  return [...own, ...(isForSales ? others : [])].map(({ uid, nickName, phone }) => ({
    userId: uid,
    nickName,
    phonenumber: phone,
  }))
}

export const crmStaff: Area = () => ({
  'POST /system/user/queryUserListByStoreIds': ({ body }) => ok(staffOf(body as Ask)),
  'POST /system/user/queryUserListByZoneIds': ({ body }) => ok(staffOf(body as Ask)),
})
