// The types of lists of restaurants and shops. The pages that open from them need the type for their reports.
export const DINING_TICKET_NOW = 'DINING_TICKET_NOW'
export const DINING_BOOK_TABLE = 'DINING_BOOK_TABLE'
export const DINING_PICKUP = 'DINING_PICKUP'
export const DINING_DIRECTORY = 'DINING_DIRECTORY'
export const DIRECTORY_SHOPPING = 'DIRECTORY_SHOPPING'

/** All restaurants, or all shops. */
export type DirectoryType = typeof DINING_DIRECTORY | typeof DIRECTORY_SHOPPING

export type DiningType =
  DirectoryType | typeof DINING_TICKET_NOW | typeof DINING_BOOK_TABLE | typeof DINING_PICKUP
