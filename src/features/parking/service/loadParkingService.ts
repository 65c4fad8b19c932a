/** The car parks' back ends, loaded when needed, because their ciphers are too large for the app's start. */
export const loadParkingService = async () => (await import('./parkingService')).parkingService
