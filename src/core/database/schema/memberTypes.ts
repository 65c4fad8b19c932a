import type { RecordTypes } from './recordType'

/** Events, rewards, bookmarks, the inbox, car parks and receipts, as version 1 declares them. */
export const memberTypes = {
  Event: {
    primaryKey: 'id',
    fields: {
      id: 'int',
      mall_id: 'int',
      phase_id: 'int',
      event_name: { link: 'MultiLangText' },
      event_description: { link: 'MultiLangText' },
      event_banner_image: { link: 'MultiLangText' },
      /** JSON text, like the three after it. */
      event_details: 'string',
      external_url: 'string',
      check_in_event: 'string',
      additionalInformation: 'string',
      event_date: 'date?',
      event_end_date: 'date?',
      online_date: 'date?',
      offline_date: 'date?',
      event_type: 'int',
      share_url: 'string',
      isHomeEvent: 'bool',
      isbookmark: { kind: 'bool?', default: false },
      isDeleted: { kind: 'bool?', default: false },
    },
  },
  /** An event of the member service, joined with points. */
  PremiumEvent: {
    primaryKey: 'eventId',
    fields: {
      eventId: 'int',
      mallId: 'int',
      name: 'string',
      description: 'string',
      tnc: 'string',
      image: 'string',
      /** The highest number of persons for one enrolment. */
      maxQtyTicket: 'int?',
      bonusPointRequired: 'int?',
      remark: 'string?',
      eventEnrollStartDate: 'date?',
      eventEnrollEndDate: 'date?',
      onlineDate: 'date?',
      offlineDate: 'date?',
      status: 'string',
      /** JSON text of the event's time slots. */
      eventSessionList: 'string',
      isHomeEvent: { kind: 'bool?', default: false },
      isbookmark: { kind: 'bool?', default: false },
      isDeleted: { kind: 'bool?', default: false },
    },
  },
  /** The member's enrolments. */
  EventHistory: {
    primaryKey: 'eventRedemptionTransactionId',
    fields: {
      eventRedemptionTransactionId: 'string',
      mallId: 'int',
      eventId: 'int',
      eventImage: 'string',
      eventName: 'string',
      eventTnc: 'string',
      /** The chosen time slot. */
      eventSessionId: 'int',
      eventSessionStartTime: 'date',
      eventSessionEndTime: 'date',
      eventSessionVenue: 'string',
      redeemType: 'string',
      redeemBonusPoints: 'int',
      qty: 'int',
      redeemDatetime: 'date?',
      attendDatetime: 'date?',
      status: 'string',
      isDeleted: { kind: 'bool?', default: false },
    },
  },
  /** A redeemed gift or coupon. */
  MyReward: {
    primaryKey: 'id',
    fields: {
      /** Made by the app and kept for the same `rewardTransactionId`. */
      id: 'string',
      rewardId: 'string',
      rewardTransactionId: 'string?',
      mallId: 'int',
      title: 'string?',
      image: 'string?',
      tnc: 'string?',
      bonusPoint: 'int?',
      reserveDatetime: 'date?',
      redeemDatetime: 'date?',
      reserveExpiryDate: 'date?',
      usedDatetime: 'date?',
      cancelDatetime: 'date?',
      expiryDate: 'date?',
      /**
       * Gifts: "P" reserved, "R" collected, "C" or "F" over.
       * Coupons: "R" available, "U" used, "E" or "C" over.
       */
      status: 'string',
      /** 1 gift, 2 coupon. */
      type: 'int',
      isDeleted: { kind: 'bool?', default: false },
    },
  },
  /** The confirmation that a coupon has been used. */
  CouponUsed: {
    primaryKey: 'id',
    fields: {
      /** Made by the app and kept for the same `rewardTransactionId`. */
      id: 'string',
      rewardTransactionId: 'string?',
      usedDate: 'date?',
      usedShopLogo: 'string?',
      usedMallName: 'string?',
      itemName: 'string?',
      refCode: 'string?',
      couponCode: 'string?',
    },
  },
  /** A bookmarked reward or event. */
  Bookmark: {
    primaryKey: 'objectId',
    fields: { objectId: 'string', mallId: 'int' },
  },
  /** A general push message kept for the inbox. */
  Notification: {
    primaryKey: 'id',
    fields: {
      /** The time of storing in milliseconds (see `freeNotificationId`). */
      id: 'string',
      title: 'string',
      body: 'string',
      unread: { kind: 'bool?', default: true },
      sentDate: 'date',
    },
  },
  Parking: {
    primaryKey: 'id',
    fields: {
      id: 'int',
      mall_id: 'int',
      phase_id: 'int',
      type: 'int',
      parking_name: { link: 'MultiLangText' },
      parking_entrance: { link: 'MultiLangText' },
      phone: 'string',
      content_url: { link: 'MultiLangUrl' },
      tnc_url: { link: 'MultiLangUrl' },
      loc_long: { link: 'MultiLangUrl' },
      loc_latitude: 'float',
      loc_longitude: 'float',
      get_vacancy_api: 'string',
      evCharger: 'string',
      online_date: 'date?',
      offline_date: 'date?',
      api: 'string?',
    },
  },
  /** The receipts of one mall and day, kept to pay for parking with them. */
  UploadedReceiptData: {
    primaryKey: 'mallId',
    fields: {
      mallId: 'int',
      transDate: 'string',
      receipts: { listOf: 'Receipt' },
      isDeleted: 'bool',
    },
  },
  Receipt: {
    embedded: true,
    fields: {
      amount: 'float',
      textAmount: 'string',
      shopId: 'int',
      receiptTransactionImage: 'string',
      receiptTransactionImageUrl: 'string',
      receiptElectronicTransactionImage: 'string',
      receiptElectronicTransactionImageUrl: 'string',
    },
  },
} as const satisfies RecordTypes
