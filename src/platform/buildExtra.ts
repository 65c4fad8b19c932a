import Constants from 'expo-constants'
import { findBackend } from './backendAddress'

type Extra = { settings?: Record<string, string | undefined>; backendPort?: string }

const { settings = {}, backendPort = '' } = (Constants.expoConfig?.extra ?? {}) as Extra

/** The settings as they were written into this build: some hold "{backend}". */
export const writtenSettings = settings

/** What "{backend}" stands for: the address of the stand-in back ends. */
export const backendAddress = settings.BACKEND_URL || findBackend(backendPort)
