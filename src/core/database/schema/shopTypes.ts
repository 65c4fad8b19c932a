import type { RecordTypes } from './recordType'

/** Shops, restaurants and the member's places in their queues, as version 1 declares them. */
export const shopTypes = {
  // Of a shop, these hold JSON texts as well: shop_name, shop_floor, shop_no, shop_title, shop_description,
  // open_hour, menu1, menu2, menu3 and preOrder.
  Shop: {
    primaryKey: 'id',
    fields: {
      id: 'int',
      mall_id: 'int',
      cat_id: 'int[]',
      main_cat_id: 'int[]',
      /** JSON text with the id of the main category shown for the shop. */
      display_main_cat: 'string?',
      shop_name: 'string?',
      phase_id: 'string?',
      shop_floor: 'string?',
      shop_no: 'string?',
      shop_title: 'string?',
      shop_description: 'string?',
      open_hour: 'string?',
      phone: 'string?',
      shop_logo: 'string?',
      shop_front: 'string?',
      url: 'string?',
      menu1: 'string?',
      menu2: 'string?',
      menu3: 'string?',
      mall_coupon: 'string?',
      /** "1" when the restaurant takes table bookings. */
      table_booking: 'string',
      /** "1" when the restaurant gives queue tickets. */
      ticket: 'string',
      remarks1: 'string?',
      remarks2: 'string?',
      new_shop_start_date: 'date?',
      new_shop_end_date: 'date?',
      online_date: 'date?',
      offline_date: 'date?',
      /** JSON text of the shop's units with the names of their floors and buildings. */
      shopUnits: 'string?',
      isbookmark: { kind: 'bool?', default: false },
      preOrder: 'string?',
      status: 'string?',
      share_url: 'string?',
      /** "1" for a restaurant, "0" for a shop. */
      shop_type: 'string?',
      /** "1" when the shop is flagged as new. */
      newShop: 'string',
      hasOffer: 'string',
      myFavouriteRestaurantImage: 'string?',
      ticket_type: 'string?',
      /** The restaurant's id in the dining queue service (`rId` of `Dining`), or 0. */
      vittly: 'int?',
      isDeleted: { kind: 'bool?', default: false },
    },
  },
  ShopCategory: {
    primaryKey: 'id',
    fields: {
      id: 'int',
      /** 999 for a category without a parent. */
      parent_id: 'int',
      /** "Dining", "Shopping" or empty. */
      type: 'string',
      /** JSON text of `category_name_all`. */
      category_name: 'string?',
      category_name_all: { link: 'MultiLangText' },
    },
  },
  SearchHistory: {
    fields: {
      keyword: 'string',
      /** Milliseconds since 1970. */
      addedTimeStamp: 'int',
    },
  },
  /** Restaurants as the dining queue service lists them. */
  Dining: {
    primaryKey: 'rId',
    fields: {
      rId: 'int',
      mall_id: 'int',
      nameEn: 'string?',
      nameZht: 'string?',
      nameZhs: 'string?',
      shopNo: 'string?',
      foodTypeEn: 'string?',
      foodTypeZht: 'string?',
      foodTypeZhs: 'string?',
      /** JSON text. */
      phone: 'string?',
      /** The restaurant takes pickup orders. */
      orderEnable: 'bool?',
      /** JSON text, like the three after it: the two opening periods. */
      start1: 'string?',
      close1: 'string?',
      start2: 'string?',
      close2: 'string?',
      /** JSON text. */
      lastOrderTime: 'string?',
      /** JSON text of the notice while the service is suspended. */
      suspendEn: 'string?',
      suspendZht: 'string?',
      suspendZhs: 'string?',
      /** The restaurant takes table bookings. */
      reservationEnable: 'bool?',
      isDeleted: { kind: 'bool?', default: false },
    },
  },
  DiningTicket: {
    primaryKey: 'qId',
    fields: {
      /** Made by the app and kept when the ticket is updated. */
      id: 'string',
      qId: 'int',
      mall_id: 'int',
      shop_id: 'int',
      phase_id: 'int',
      ticket_type: 'int',
      alertType: 'int',
      /** The ticket number now being called. */
      currentQueue: 'string',
      exceedNo: 'int',
      expired: 'bool',
      /** The member's ticket number. */
      myQueue: 'string',
      noOfPeople: 'int',
      phoneNum: 'string',
      rId: 'int',
      suspendEn: 'string',
      suspendZht: 'string',
      suspendZhs: 'string',
      createdTime: 'date?',
      updatedTime: 'date?',
      type: 'string',
      /** The member's salutation number. */
      title: 'int',
      name: 'string',
      isDeleted: { kind: 'bool?', default: false },
    },
  },
  DiningBookingReservation: {
    primaryKey: 'id',
    fields: {
      /** Made by the app and kept when the booking, found by `revId`, is updated. */
      id: 'string',
      revId: 'int',
      mall_id: 'int',
      shop_id: 'int',
      phase_id: 'int',
      ticket_type: 'int',
      preference: 'string',
      purpose: 'string',
      sp_dishes: 'string',
      time: 'string',
      /** The member's salutation number. */
      title: 'int',
      name: 'string',
      phoneNum: 'string',
      noOfPeople: 'int',
      /** "HH:mm" */
      revTime: 'string',
      /** "YYYY/MM/DD" */
      revDate: 'string',
      createdTime: 'date?',
      updatedTime: 'date?',
      isRevCancel: { kind: 'bool?', default: false },
      isDeleted: { kind: 'bool?', default: false },
      rId: 'int',
      type: 'string',
      alertType: 'int',
    },
  },
} as const satisfies RecordTypes
