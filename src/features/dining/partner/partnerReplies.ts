/** A text of the restaurant partner in three fields: "suspendEn", "suspendZht" and "suspendZhs". */
export type PartnerTexts<Stem extends string> = Partial<
  Record<`${Stem}${'En' | 'Zht' | 'Zhs'}`, string>
>

/** A restaurant as the partner lists it. What is stored unread is not named here. */
export type PartnerRestaurant = Readonly<Record<string, unknown>> & { rId: number | string }

/** The one with the English title "Any" stands for no preference. */
export type TablePreference = PartnerTexts<'title'> & { pId: number | string }

export type QueueGroup = PartnerTexts<'queueDesc'> & {
  /** The number now being called. */
  currentQueue: string
  nextQueue: string
}

export type QueueDetail = {
  maxGuest: number
  ticket: QueueGroup[]
  preference: TablePreference[]
}

/** The one with the English text "Any" stands for none in particular. */
export type BookingPurpose = PartnerTexts<'purpose'> & { ppId: number | string }

export type BookingDetail = {
  maxGuest: number
  /** YYYY/MM/DD, like the end: the days that can be booked. */
  startDate: string
  endDate: string
  preference: TablePreference[]
  purpose: BookingPurpose[]
}

/** A ticket was issued where `qId` is above 0. Otherwise the texts say why not. */
export type TicketReply = PartnerTexts<'suspend'> & {
  qId?: number
  myQueue?: string
  currentQueue?: string
  exceedNo?: number | string
}

/** The hours of a day as "HH:mm". Without `start1` there is no table on that day. */
export type BookingTimes = { start1: string; close1: string; start2: string; close2: string }

/** A table is booked where `revId` is above 0. */
export type BookingReply = PartnerTexts<'reject'> & { revId?: number; time?: string }

export type CancelReply = PartnerTexts<'error'> & { time?: string }

export type QueueStatus = {
  /** The number now being called; "---" while there is none. */
  currentQueue: string
  remarkTextEn?: string
  remarkTextZh?: string
  remarkTextTc?: string
}

export type LiveBooking = {
  /** See `bookingStatus`. */
  status: number
  myReservationDetail?: {
    date: string
    time: string
    guest: number
    title: number | string
    name: string
    phone: string
    spDishes?: { sdId: number; sdEn: string; sdQty: number }[]
  }
}

/** Null where the restaurant's mall has no partner, nothing where the partner does not answer. */
export type Status<Reply> = Reply | null | undefined

/** What the back end of the meals to pick up answers; "0000" is success. */
export type PickupReply<Content> = { errorCode: string; errorMessage?: string; content?: Content }

/** A restaurant from which meals can be picked up. */
export type PickupRestaurant = {
  /** The id of the shop, as a text. */
  shopId: string
  image: string
  en_url: string
  tc_url: string
  sc_url: string
}

export type PickupOrder = {
  orderNo: string
  /** DD/MM/YYYY hh:mm:ss */
  orderDate: string
  shopName: string
  orderTotal: string
  orderStatus: string
  deliveryInfo: string
}

export type PickupOrderDetail = Omit<PickupOrder, 'orderDate'> & {
  shopAddress: string
  /** Several numbers are parted by "/". */
  restaurantContactNo: string
  productDetails: {
    productQuantity: number
    productName: string
    productUnitPrice: string
    productSubTotal: string
  }[]
  orderBeforeDiscount: string
  orderDiscount: string
}

export type PickupOrderStatus = {
  mallId: string
  shopId: string
  /** "P" while the kitchen is at work; anything else is ready. */
  orderStatus: string
}
