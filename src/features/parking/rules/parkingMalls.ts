import { mallDBHelper } from '@/features/malls/records/mallDBHelper'

// What the malls' car parks can do. The malls are known by their English names.

const bonusPoints = [
  'Solane Place',
  'Mirello',
  'Tessel Court',
  'Zarvo',
  'Orba',
  'Vesk',
  'Harlune Quay',
  'Lumen Yard',
]

const mallsWith = {
  bonusPoints,
  onlinePayment: [...bonusPoints, 'Nimbra'],
  receiptUpload: ['Solane Place', 'Mirello', 'Tessel Court', 'Zarvo', 'Orba', 'Harlune Quay'],
  /** They only tell where a car stands. */
  carSearchAlone: ['Pavane Walk', 'Quilo Park'],
}

/** The car parks that let no car out from the app. */
const carParksWithoutCheckout: number[] = []

export function canMall(mallId: number, ability: keyof typeof mallsWith): boolean {
  const name = mallDBHelper.getMallObjById(mallId)?.mallName?.en.toLowerCase()
  return mallsWith[ability].some(one => one.toLowerCase() === name)
}

export const isOnlyAvailableForCarSearch = (mallId: number) => canMall(mallId, 'carSearchAlone')

export const hasCheckout = (carParkId: number | string) =>
  !carParksWithoutCheckout.includes(Number.parseInt(String(carParkId), 10))
