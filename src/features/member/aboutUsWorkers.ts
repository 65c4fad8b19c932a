import { getStorage, setStorageForItem } from '@/core/storage'
import { storageKeys } from '@/core/storageKeys'
import { type Dispatching, worker } from '@/core/workers'
import { aboutUsActions, aboutUsAnswers } from './aboutUsActions'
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

async function loadAboutUs({ dispatch }: Dispatching) {
  try {
    const aboutUs = await aboutUsService.fetchAboutUs()
    // The copy is for a later start; this one has its record, whether the copy is written or not.
    setStorageForItem(storageKeys.ABOUT_US_LINK, aboutUs).catch(() => undefined)
    dispatch(aboutUsAnswers.aboutUsLoaded({ aboutUs }))
  } catch (error) {
    const aboutUs = await readStoredCopy()
    dispatch(
      aboutUs ? aboutUsAnswers.aboutUsLoaded({ aboutUs }) : aboutUsAnswers.aboutUsFailed({ error }),
    )
  }
}

export const aboutUsWorkers = [
  worker(aboutUsActions.requestAboutUs, (_action, api) => loadAboutUs(api)),
]
