/*
 * Keeps return visits in memory by line and customer, and finds customers in the book of their
 * line. The first call of `of` for a customer makes a sample history through begin; later calls
 * give the same array, into which add puts new visits. Because find looks only through lists begun
 * this way, a visit can be found by its id only once its customer's list has been asked for.
 */
import type { CustomerFollowup, VisitType } from '../../src/records/followUp/customerFollowup.ts'
import { keepsakes, photo } from '../care/samplePictures.ts'
import { careData } from '../care/data.ts'
import { at, timeText, type World } from '../core.ts'
import { fileStore } from '../files.ts'
import { leasingBook } from '../leasing/book.ts'
import type { Spot } from '../map.ts'
import type { SampleUser } from '../users.ts'

export interface ReturnVisit extends CustomerFollowup {
  followupId: string
  customerId: string
  followupType: string
  executeStatus: string
  createTime: string
}

/** A customer as the line's own book has it. */
export interface Visited {
  /** Of this name the line's answers tell. */
  name: Pick<CustomerFollowup, 'careCustName' | 'custName'>
  phone?: string
  familyMemberPhone?: string
  address: string
  spot: Spot
}

/**
 * Gives undefined when the line has no such customer for this user.
 */
type Find = (world: World, user: SampleUser, id: string) => Visited | undefined

/**
 * The name stays under the field its line uses, so that it can be spread into an answer as it is.
 */
const careName = (careCustName: string) => ({ careCustName })

export const CUSTOMERS: Record<VisitType, Find> = {
  careorder(world, user, id) {
    const found = world.use(careData).of(user).customer(id)
    return found && { ...found.info, name: careName(found.info.careCustName), spot: found.spot }
  },
  projectcareorder(world, user, id) {
    const found = world
      .use(careData)
      .of(user)
      .clients.find(({ info }) => info.careCustId === id)
    return found && { ...found.info, name: careName(found.info.careCustName), spot: found.spot }
  },
  assistive(world, _user, id) {
    const found = world.use(leasingBook).customer(id)
    if (!found) return undefined
    const { custName, address = '', phone, familyMemberPhone } = found.info
    return { name: { custName }, address, phone, familyMemberPhone, spot: found.spot }
  },
}

/** In each line one customer with a long history, and one whose home visit was broken off. */
const REGULARS = ['陈桂芳', '柳如珍', '董玉兰']
const BROKEN_OFF = ['孙玉珍', '贺秀文', '石大明']

/** All return visits, by line and customer. */
export const returnVisits = (world: World) => {
  const visits = new Map<string, ReturnVisit[]>()
  let lastNumber = 60_000

  function add(rows: ReturnVisit[], visit: Partial<ReturnVisit> & Pick<ReturnVisit, 'customerId'>) {
    // One counter serves all lines, and the id is set last so that a caller's value cannot replace
    // it.
    const followupId = String(++lastNumber)
    const added = { followupType: '0', executeStatus: '1', createTime: timeText(), ...visit, followupId }
    // The pictures of a home visit are kept under an address made from its id: visit 60001 gets
    // '600017'.
    if (added.followupType === '1') added.fileUrl = `${followupId}7`
    // New rows go to the front, so callers must add the oldest first.
    rows.unshift(added)
    return added
  }

  function begin(customerId: string, { name }: Visited): ReturnVisit[] {
    const rows: ReturnVisit[] = []
    // The name object has one field, careCustName or custName, and this takes whichever it is.
    const called = Object.values(name)[0]!
    const { sign, evaluateFile } = world.use(keepsakes)
    const history = REGULARS.includes(called) ? 25 : 1
    for (let index = history; index > 0; index--) {
      const createTime = at(-index * 6, '10:30:00')
      // Every third index is a visit at home, the rest are calls. A history of 25 gives 8 visits
      // and 17 calls, a history of 1 a single call.
      if (index % 3) {
        const remark = '服务满意，希望每次都是同一位护理员'
        add(rows, { customerId, createTime, remark, voiceTime: 3, fileUrl: evaluateFile })
        continue
      }
      const signInAddr = '上海市静安区康宁路18号'
      const home = { customerId, createTime, followupType: '1', signInAddr, customerSign: sign }
      const { fileUrl } = add(rows, { ...home, remark: '老人精神很好' })
      world
        .use(fileStore)
        .add(fileUrl!, 'photo.svg', photo('上门回访', [called, createTime.slice(0, 10)], 35))
    }
    // Added last and so the newest, this visit stays at status '0' with no picture stored. It
    // blocks another sign-in until it is signed out.
    if (BROKEN_OFF.includes(called))
      add(rows, {
        customerId,
        createTime: at(0, '00:20:00'),
        followupType: '1',
        executeStatus: '0',
        signInAddr: '上海市静安区康宁路52号',
        signInLnglat: '121.473700,31.230400',
      })
    return rows
  }

  return {
    add,
    /** A customer's visits, the newest first. */
    of(visitType: VisitType, customerId: string, customer: Visited): ReturnVisit[] {
      const key = `${visitType}/${customerId}`
      if (!visits.has(key)) visits.set(key, begin(customerId, customer))
      return visits.get(key)!
    },
    // The slash ends the line's name, so a search in one line does not reach another. An unknown
    // or absent id gives undefined.
    find: (visitType: VisitType, followupId: unknown) =>
      [...visits].flatMap(([key, rows]) =>
        key.startsWith(`${visitType}/`) ? rows.filter((row) => row.followupId === String(followupId)) : [],
      )[0],
  }
}
