import { getStorage, removeStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'

const key = storageKeys.UNHEARD_TABLE_ORDER

/**
 * What the last ticket or table was for, until the guest has heard what became of it: whoever waits too long
 * closes the app, and tries again.
 */
export const unheardOrder = {
  note: (purpose: string) => setStorageText(key, purpose),
  is: async (purpose: string) => (await getStorage(key)) === purpose,
  async forget(purpose: string): Promise<undefined> {
    if (await unheardOrder.is(purpose)) await removeStorage(key)
  },
}
