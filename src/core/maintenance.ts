import dayjs from 'dayjs'

export type MaintenanceRecord = {
  maintenance: boolean
  /** The empty text, like that of a missing end, is within no window. */
  start: string
  end: string
  image: string
  check_endpoint: string
  /** Set by the maintenance check alone: the window is open and the services are really down. */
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
