/** The back ends of the car parks, whose ciphers are too heavy for the app's start. */
export const loadParkingService = async () => (await import('./parkingService')).parkingService
