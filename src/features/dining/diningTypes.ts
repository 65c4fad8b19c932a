/** The directory from which a shop's own page is opened. */
export const DINING_DIRECTORY = 'DINING_DIRECTORY'
export const DIRECTORY_SHOPPING = 'DIRECTORY_SHOPPING'

export type DirectoryType = typeof DINING_DIRECTORY | typeof DIRECTORY_SHOPPING

/** The page on which a shopper queues for a restaurant. */
export const DINING_TICKET_NOW = 'DINING_TICKET_NOW'
