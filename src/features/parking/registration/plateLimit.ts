export const MAX_PLATES = 3
