import { mallDBHelper } from '@/features/malls/records/mallDBHelper'

// What is possible in the malls' car parks. The malls are listed by their English names.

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
  /** Car parks that only tell where a car is parked. */
  carSearchAlone: ['Pavane Walk', 'Quilo Park'],
}

/** Car parks where the app can't open the gate. */
const carParksWithoutCheckout: number[] = []

export function canMall(mallId: number, ability: keyof typeof mallsWith): boolean {
  const name = mallDBHelper.getMallObjById(mallId)?.mallName?.en.toLowerCase()
  return mallsWith[ability].some(one => one.toLowerCase() === name)
}

export const isOnlyAvailableForCarSearch = (mallId: number) => canMall(mallId, 'carSearchAlone')

export const hasCheckout = (carParkId: number | string) =>
  !carParksWithoutCheckout.includes(Number.parseInt(String(carParkId), 10))
