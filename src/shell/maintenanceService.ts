import type { MaintenanceRecord } from '@/core/maintenance'
import { noCacheHeader } from '@/core/requests/headers'
import {
  anything,
  flag,
  list,
  optional,
  or,
  type Reader,
  shape,
  text,
  type ValueOf,
} from '@/core/requests/readers'
import { request } from '@/core/requests/request'
import { urls } from '@/core/requests/urls'

/** The start waits for these files, so they have a shorter time-out than other requests. */
const options = { customTimeout: 10_000 }

function get<Reply>(url: string, reader: Reader<Reply>, isQuiet = false): Promise<Reply> {
  const record = { method: 'GET', url, headers: noCacheHeader } as const
  return request(record, reader, { ...options, notShowTimeOutDialog: isQuiet })
}

const maintenanceFile: Reader<MaintenanceRecord> = shape({
  maintenance: or(flag, false),
  start: or(text, ''),
  end: or(text, ''),
  image: or(text, ''),
  check_endpoint: or(text, ''),
})

/** Only the first entry is used. */
const versionFile = shape({
  version: or(list(shape({ android_version: optional(text), version_number: optional(text) })), []),
})
export type VersionFile = ValueOf<typeof versionFile>

export const maintenanceService = {
  /** No alert at each start of a company that has no such file. */
  fetchMaintenance: () => get(urls.maintenanceUrl, maintenanceFile, urls.maintenanceUrl === ''),
  /** It only matters whether there is an answer, even if it is a web page. */
  fetchEndPointStatus(url: string) {
    const headers = noCacheHeader
    const record = { method: 'GET', url, headers, responseType: 'text' } as const
    return request(record, anything, options)
  },
}

export const appVersionService = {
  /** Silent, because the start shows a failure itself, unless a maintenance explains it. */
  fetchAppVersionInfo: () => get(`${urls.baseUrl}version.json`, versionFile, true),
}
