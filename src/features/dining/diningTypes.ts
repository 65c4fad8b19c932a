/** The directory from which a shop's own page is opened. */
export const DINING_DIRECTORY = 'DINING_DIRECTORY'
export const DIRECTORY_SHOPPING = 'DIRECTORY_SHOPPING'

export type DirectoryType = typeof DINING_DIRECTORY | typeof DIRECTORY_SHOPPING

/** The page on which a shopper queues for a restaurant. */
export const DINING_TICKET_NOW = 'DINING_TICKET_NOW'
export const DINING_BOOK_TABLE = 'DINING_BOOK_TABLE'
export const DINING_PICKUP = 'DINING_PICKUP'

/** The lists of restaurants and shops. */
export type DiningType =
  DirectoryType | typeof DINING_TICKET_NOW | typeof DINING_BOOK_TABLE | typeof DINING_PICKUP
