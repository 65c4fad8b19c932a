/** How many number plates a member can register. */
export const MAX_PLATES = 3
