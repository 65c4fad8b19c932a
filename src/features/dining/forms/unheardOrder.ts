import { getStorage, removeStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'

const key = storageKeys.UNHEARD_TABLE_ORDER

/** Kept until the guest has seen the result: members who wait too long close the app and try again. */
export const unheardOrder = {
  note: (purpose: string) => setStorageText(key, purpose),
  is: async (purpose: string) => (await getStorage(key)) === purpose,
  async forget(purpose: string): Promise<undefined> {
    if (await unheardOrder.is(purpose)) await removeStorage(key)
  },
}
