import { createChannel } from './channel'

/** Reports data that could not be stored, and will be lost when the app is closed. */
export const unkeptData = createChannel<unknown>()
