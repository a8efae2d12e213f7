/*
 * Shapes customers and orders for the screens, adding names for ids and adapting field names to
 * the variant. An order's view draws on the whole book, for its customer and for that customer's
 * previous follow-up. Both build new objects and leave the stored ones as they are.
 */
import { stores, zones } from '../regions.ts'
import type { CrmBook } from './book.ts'
import { customerTypes, type Customer, type Order, type Variant } from './tables.ts'

const zoneName = (id: string) => zones.find(({ zoneId }) => zoneId === id)?.zoneName
const storeName = (id: string) => stores.find(({ storeId }) => storeId === id)?.storeName
const typeName = (id: string) => customerTypes.find(({ custTypeId }) => custTypeId === id)?.custTypeName

/** A customer as the variant's screens read it: they know the state of the follow-up under two names. */
export function customerView(variant: Variant, { spot: _, conversion: _for, ...customer }: Customer) {
  // The state is taken out first, so that it goes out under one name only.
  const { followerStatus, ...facts } = customer
  return {
    ...facts,
    zoneName: zoneName(customer.zoneId) ?? null,
    storeName: storeName(customer.storeId) ?? null,
    ...(variant === 'crm' ? { followerStatus } : { status: followerStatus }),
  }
}

/**
 * The customer must be in the book, or reading its fields throws.
 */
export function orderView(variant: Variant, book: CrmBook, order: Order) {
  const { custName, phone, address, type } = book.customers.get(order.custId)!
  // The latest signed-out order of the same customer, leaving out this one; none gives undefined,
  // which becomes null below. It looks at sign-out times alone, so for an old order the result can
  // be a later one.
  const before = [...book.orders.values()]
    .filter((other) => other.custId === order.custId && other.signOutTime && other !== order)
    .sort((one, other) => other.signOutTime.localeCompare(one.signOutTime))[0]
  return {
    ...order,
    custName,
    phone,
    address,
    ...(variant === 'crm' ? { custType: type } : { custTypeName: typeName(type) }),
    lastAppointTime: before?.signOutTime ?? null,
    lastFollowerStatus: before?.followerStatus ?? null,
  }
}
