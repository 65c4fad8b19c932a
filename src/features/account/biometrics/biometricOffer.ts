import { getStorage, setStorageText } from '@/core/settings/storage'
import { ASYNC_STORAGE_FALSE, storageKeys } from '@/core/settings/storageKeys'

/** After this number of offers, there is at most one a month. */
const FREE_OFFERS = 3

async function readOfferCount(): Promise<number> {
  const count = parseInt((await getStorage(storageKeys.BIOMETRIC_ENABLED_POPUP_COUNT)) ?? '', 10)
  return Number.isNaN(count) ? 0 : count
}

/** Asked only at the first press of a button. If the storage can't be read, there is no offer. */
export async function shouldOfferBiometricLogin(now = new Date()): Promise<boolean> {
  try {
    const isOn = await getStorage(storageKeys.BIOMETRIC_ENABLED)
    if (isOn && isOn !== ASYNC_STORAGE_FALSE) return false
    if ((await readOfferCount()) < FREE_OFFERS) return true
    const lastTime = await getStorage(storageKeys.BIOMETRIC_ENABLED_POPUP_LAST_TIME)
    return !lastTime || new Date(Number(lastTime)).getMonth() !== now.getMonth()
  } catch {
    return false
  }
}

export async function countBiometricOffer(now = new Date()) {
  const count = await readOfferCount()
  void setStorageText(storageKeys.BIOMETRIC_ENABLED_POPUP_COUNT, String(count + 1))
  void setStorageText(storageKeys.BIOMETRIC_ENABLED_POPUP_LAST_TIME, String(now.getTime()))
}
