import dayjs from 'dayjs'
import { Platform } from 'react-native'
import { alertDialog } from '@/core/alertDialog'
import { databaseMigration } from '@/core/database/databaseMigration'
import { loadDatabase, localDatabase } from '@/core/database/localDatabase'
import { getDeviceLanguage, i18n } from '@/core/language/i18n'
import { isLanguageCode } from '@/core/language/languageCodes'
import {
  checkMaintenanceEnable,
  getMaintenanceRecord,
  type MaintenanceRecord,
  setMaintenanceRecord,
} from '@/core/maintenance'
import { logFailure } from '@/core/reports/reportFailure'
import { getDefaultAlertMessage } from '@/core/requests/networkAlerts'
import { urls } from '@/core/requests/urls'
import { appPackageInfo } from '@/core/settings/appPackageInfo'
import { getStorage, setStorageText } from '@/core/settings/storage'
import { storageKeys } from '@/core/settings/storageKeys'
import { splash } from '@/core/splash'
import { store } from '@/core/state'
import { stopwatch } from '@/core/stopwatch'
import { actionCreators } from '@/features/home/homeActions'
import { push } from '@/platform/push'
import { startInitialLoads } from './initialLoads'
import { appVersionService, maintenanceService, type VersionFile } from './maintenanceService'
import { tellOfUnkeptData } from './unkeptNotice'
import { isOutdated } from './versions'

const CHECK_INTERVAL = 3 * 60 * 60 * 1000
/** The end of a maintenance belongs to it. */
const AFTER_END = 1000

export type StartState = {
  /** A mall was stored when the app started. */
  mallSelected: boolean
  /** The stored mall has been read. */
  initialCheck: boolean
  /** The version check has answered. */
  forceUpdateCheck: boolean
  isAppDeprecated: boolean
  /** The store page of the newer version. */
  redirectUrl: string
  isInMaintenance: boolean
}

export const initialStart: StartState = {
  mallSelected: false,
  initialCheck: false,
  forceUpdateCheck: false,
  isAppDeprecated: false,
  redirectUrl: '',
  isInMaintenance: false,
}

/** Both files are asked for at once, though one is looked at after the other. */
function askForFiles() {
  const files = {
    maintenance: maintenanceService.fetchMaintenance(),
    version: appVersionService.fetchAppVersionInfo(),
  }
  // Whoever looks at them hears of a failure; until then it is nobody's.
  for (const file of Object.values(files)) file.catch(() => undefined)
  return files
}

type SteeringFiles = ReturnType<typeof askForFiles>

/** The steps from the first line of code to the first screen, and what the root component sees of them. */
export function createStartUp() {
  let state = initialStart
  const listeners = new Set<() => void>()
  let starting: Promise<void> | undefined
  let sinceCheck = () => Infinity
  let nextCheck: ReturnType<typeof setTimeout> | undefined

  function update(changes: Partial<StartState>) {
    state = { ...state, ...changes }
    listeners.forEach(listener => listener())
  }

  /** Older versions filled this table with rewards that are no longer valid. */
  async function handleCleanShopRewardTableData() {
    const key = storageKeys.CLEAN_SHOP_REWARD_TABLE_ALREADY
    if ((await getStorage(key)) === 'true') return
    // A new phone has nothing to empty, and need not load the code for it.
    if (localDatabase.current().objects('ShopReward').length > 0) {
      const { ShopsDBHelper } = await import('@/features/malls/records/shopsDBHelper')
      ShopsDBHelper.resetShopRewardTable()
    }
    await setStorageText(key, 'true')
  }

  async function readSelectedMall() {
    try {
      return Boolean(await getStorage(storageKeys.CURRENT_MALL))
    } catch (error) {
      logFailure('The stored mall could not be read')(error)
      alertDialog('APP:: An error occurred', '')
      return false
    }
  }

  async function initLanguage() {
    const stored = await getStorage(storageKeys.CURRENT_LANGUAGE)
    const language = isLanguageCode(stored) ? stored : getDeviceLanguage()
    i18n.locale = language
    if (language === store.getState().settings.language) return
    store.dispatch(actionCreators.setSettings({ language }))
  }

  /**
   * A first login that was left before its form was saved is over before any page can take it up. The
   * home page, which looks after logins, comes too late for whoever taps another tab at once.
   */
  async function endUnfinishedLogin() {
    if ((await getStorage(storageKeys.IS_FIRST_LOGIN)) !== 'true') return
    const { checkLogin } = await import('@/features/home/checkLogin')
    await checkLogin()
  }

  async function checkForceUpdate(versionFile: Promise<VersionFile>) {
    try {
      const first = (await versionFile).version[0]
      const isAndroid = Platform.OS === 'android'
      const required = isAndroid ? first?.android_version : first?.version_number
      if (required && isOutdated(appPackageInfo.version, required)) {
        const redirectUrl = isAndroid ? urls.androidStoreUrl : urls.appleStoreUrl
        update({ isAppDeprecated: true, redirectUrl })
      }
      update({ forceUpdateCheck: true })
    } catch (error) {
      logFailure('The newest version is not known')(error)
      update({ forceUpdateCheck: true })
      // The notice of a maintenance says it already.
      if (getMaintenanceRecord()?.enable) return
      alertDialog(i18n.t('txt_error'), getDefaultAlertMessage(''))
    }
  }

  /** The services may have come back before the announced end. */
  async function areServicesDown(checkEndpoint: string) {
    return maintenanceService.fetchEndPointStatus(checkEndpoint).then(
      () => false,
      () => true,
    )
  }

  async function loadMaintenance(maintenanceFile: Promise<MaintenanceRecord>) {
    try {
      const record = await maintenanceFile
      setMaintenanceRecord(record)
      const enable = checkMaintenanceEnable() && (await areServicesDown(record.check_endpoint))
      setMaintenanceRecord({ ...record, enable })
    } catch (error) {
      logFailure('The maintenance file could not be read')(error)
      // The app goes on as it was, but in no maintenance beyond its announced end.
      const held = getMaintenanceRecord()
      if (held && !checkMaintenanceEnable()) setMaintenanceRecord({ ...held, enable: false })
    }
  }

  /** The notice of a maintenance leads nowhere, so no move of the shopper's would bring the check. */
  function followMaintenance() {
    clearTimeout(nextCheck)
    const record = getMaintenanceRecord()
    const isInMaintenance = record?.enable === true
    update({ isInMaintenance })
    if (!isInMaintenance) return
    const untilEnd = dayjs(record.end).valueOf() - Date.now() + AFTER_END
    nextCheck = setTimeout(() => void checkForMaintenance(true), Math.min(untilEnd, CHECK_INTERVAL))
  }

  async function check(files: SteeringFiles) {
    sinceCheck = stopwatch()
    await loadMaintenance(files.maintenance)
    followMaintenance()
    void checkForceUpdate(files.version)
    void startInitialLoads()
  }

  /** Runs at the start and, at most every three hours, when the shopper moves on. */
  async function checkForMaintenance(force = false) {
    if (force || sinceCheck() > CHECK_INTERVAL) await check(askForFiles())
  }

  async function run() {
    splash.await()
    // The files are on their way while the phone reads its own.
    const files = askForFiles()
    await loadDatabase()
    databaseMigration()
    handleCleanShopRewardTableData().catch(logFailure('The shop rewards were not emptied'))
    push.clearBadge().catch(logFailure('The badge was not cleared'))
    update({ mallSelected: await readSelectedMall(), initialCheck: true })
    await initLanguage().catch(logFailure('The stored language could not be read'))
    await endUnfinishedLogin().catch(logFailure('An unfinished login was not ended'))
    tellOfUnkeptData()
    await check(files)
  }

  return {
    /** Begins, once in a run of the app. */
    start: () => (starting ??= run()),
    checkForMaintenance,
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
  }
}

export const startUp = createStartUp()
