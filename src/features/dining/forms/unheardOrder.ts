import { getStorage, removeStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'

const noteOf = (purpose: string) => `${storageKeys.UNHEARD_TABLE_ORDER} ${purpose}`

/** Kept until the guest has seen the result: members who wait too long close the app and try again. */
export const unheardOrder = {
  note: (purpose: string) => setStorageText(noteOf(purpose), 'true'),
  is: async (purpose: string) => (await getStorage(noteOf(purpose))) !== null,
  async forget(purpose: string): Promise<undefined> {
    await removeStorage(noteOf(purpose))
  },
}
