import { buildSettings } from './buildSettings'

/** AES-256-CBC key and initialisation vector for data from partner apps, as UTF-8 texts. */
export const ssoSecureKey = buildSettings.SSO_SECURE_KEY
export const ssoIV = buildSettings.SSO_IV
