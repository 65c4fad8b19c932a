export const diningTabs = {
  PICKUP: 0,
  QUEUES: 1,
  BOOKINGS: 2,
  DIRECTORY: 3,
  MY_RECORDS: 4,
  BOOKMARKS: 5,
} as const
