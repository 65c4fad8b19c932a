import type { MaintenanceRecord } from '@/core/maintenance'
import { noCacheHeader } from '@/core/requests/headers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

/** The start waits for these files, so they get less time than other requests. */
const options = { customTimeout: 10_000 }

function get<Reply>(url: string, isQuiet = false): Promise<Reply> {
  const record = { method: 'GET', url, headers: noCacheHeader } as const
  return request<Reply>(record, { ...options, notShowTimeOutDialog: isQuiet })
}

export type VersionFile = {
  version?: { android_version?: string; version_number?: string }[]
}

export const maintenanceService = {
  fetchMaintenance: () => get<MaintenanceRecord>(urls.maintenanceUrl),
  /** Only whether it answers counts, be it with a page. */
  fetchEndPointStatus: (url: string) =>
    request({ method: 'GET', url, headers: noCacheHeader, responseType: 'text' }, options),
}

export const appVersionService = {
  /** The start tells of a failure itself, where no maintenance explains it. */
  fetchAppVersionInfo: () => get<VersionFile>(`${urls.baseUrl}version.json`, true),
}
