import Constants from 'expo-constants'
import { findBackend } from './backendAddress'

type Extra = { settings?: Record<string, string | undefined>; backendPort?: string }

const { settings = {}, backendPort = '' } = (Constants.expoConfig?.extra ?? {}) as Extra

/** The settings as they are in this build: some contain "{backend}". */
export const writtenSettings = settings

/** Replaces "{backend}": the address of the stand-in back ends. */
export const backendAddress = settings.BACKEND_URL || findBackend(backendPort)
