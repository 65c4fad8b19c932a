import { createChannel } from './channel'

/** Tells of data that found no place in storage: they last only while the app runs. */
export const unkeptData = createChannel<unknown>()
