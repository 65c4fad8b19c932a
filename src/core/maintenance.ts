import dayjs from 'dayjs'

export type MaintenanceRecord = {
  maintenance: boolean
  /** If this or `end` is empty, the window is never open. */
  start: string
  end: string
  image: string
  check_endpoint: string
  /** Set only by the maintenance check: the window is open and the services are really down. */
  enable?: boolean
}

let heldRecord: MaintenanceRecord | null = null

export function getMaintenanceRecord(): MaintenanceRecord | null {
  return heldRecord
}

export function setMaintenanceRecord(record: MaintenanceRecord | null) {
  heldRecord = record
}

/** Tells whether an announced maintenance window is open now, both ends included. */
export function checkMaintenanceEnable(): boolean {
  if (!heldRecord?.maintenance) return false
  const now = Date.now()
  return dayjs(heldRecord.start).valueOf() <= now && now <= dayjs(heldRecord.end).valueOf()
}
