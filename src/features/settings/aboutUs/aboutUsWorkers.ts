import { read } from '@/core/requests/readers'
import { requestWorker } from '@/core/requestWorker'
import { getStorage, setStorageForItem } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { aboutUs } from './aboutUsActions'
import { type AboutUs, aboutUsFile, aboutUsService } from './aboutUsService'

/** The stored copy of an earlier file; null if there is none or it can't be read. */
async function readStoredCopy(): Promise<AboutUs | null> {
  try {
    const text = await getStorage(storageKeys.ABOUT_US_LINK)
    return text === null ? null : read(aboutUsFile, JSON.parse(text))
  } catch {
    return null
  }
}

async function loadAboutUs(): Promise<AboutUs> {
  try {
    const file = await aboutUsService.fetchAboutUs()
    const record = read(aboutUsFile, file)
    // The copy is only for later starts, so a failure does not matter now.
    setStorageForItem(storageKeys.ABOUT_US_LINK, file).catch(() => undefined)
    return record
  } catch (error) {
    const storedRecord = await readStoredCopy()
    if (storedRecord) return storedRecord
    throw error
  }
}

export const aboutUsWorkers = [requestWorker('question', aboutUs, loadAboutUs)]
