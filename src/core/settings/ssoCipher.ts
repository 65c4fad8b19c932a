import { buildSettings } from './buildSettings'

/** AES-256-CBC key and initialisation vector of what partner apps send, as UTF-8 texts. */
export const ssoSecureKey = buildSettings.SSO_SECURE_KEY
export const ssoIV = buildSettings.SSO_IV
