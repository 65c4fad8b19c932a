import { requestWorker } from '@/core/requestWorker'
import { getStorage, setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { aboutUs } from './aboutUsActions'
import { type AboutUs, aboutUsService } from './aboutUsService'

/** The record of an earlier load, null when there is none that can be read. */
async function readStoredCopy(): Promise<AboutUs | null> {
  try {
    const text = await getStorage(storageKeys.ABOUT_US_LINK)
    return text === null ? null : (JSON.parse(text) as AboutUs)
  } catch {
    return null
  }
}

async function loadAboutUs(): Promise<AboutUs> {
  try {
    const record = await aboutUsService.fetchAboutUs()
    // The copy is for a later start; this one has its record, whether the copy is written or not.
    setStorageForItem(storageKeys.ABOUT_US_LINK, record).catch(() => undefined)
    return record
  } catch (error) {
    const storedRecord = await readStoredCopy()
    if (storedRecord) return storedRecord
    throw error
  }
}

export const aboutUsWorkers = [requestWorker(aboutUs, loadAboutUs, { anyStatus: true })]
