import { startEmptyDatabase } from '@/core/database/localDatabase'
import { answered } from '@/core/runWorkers'
import { startTestStore } from '@/core/testStore'
import { createCarInfo } from '@/features/parking/car/carInfo'
import { parking } from '@/features/parking/feature'
import { parkingService } from '@/features/parking/service/parkingService'
import { parkedCar } from '@/features/parking/testParkedCar'
import { parkingDBHelper } from '@/features/parking/vacancies/parkingDBHelper'
import { getAutopayLockLevel } from './autopayLockLevel'
import { memberParkingActions } from './memberParkingActions'
import { feeOfReceipt, feeOfStay, paidFees } from './paidFees'

const MINUTE = 60_000
const getCars = jest.spyOn(parkingService, 'getContactlessParkingInfo')
const getStatus = jest.spyOn(parkingService, 'getAutopayStatus')

const record = { receiptNo: 'QP1', lpn: 'QE1068', mallId: 5, carParkId: 51, driveOutTime: '' }
const debt = { result: 1, memId: '7', FA: 1, FC: 1, FM: 1, PS: 1, outstandingAmt: 96 }
const stay = feeOfStay(createCarInfo(parkedCar))
const receipt = feeOfReceipt('QP1', 7)

/** The app after a new start. */
function start() {
  return startTestStore(parking, {
    loginInfo: { login: { content: 'token' } },
    memberProfile: { memberProfile: { content: { memberId: 7 } } },
  })
}

/** Returns the fees that the car parks charge, after loading them. */
async function findFees() {
  const { dispatch, getState } = start()
  await answered(dispatch(memberParkingActions.requestParkedCarList({ token: 'token' })))
  const member = { memberId: 7, verifyToken: 'v' }
  await answered(dispatch(memberParkingActions.getAutopayStatus(member)))
  const { carPlateList, autopayStatus } = getState().memberParking
  const { FA, FC, FM, PS, outstandingAmt } = autopayStatus
  const isLocked = getAutopayLockLevel(FA, FC, FM, PS) > 0
  return [...carPlateList.parkedCarList.map(car => car.outstandingAmt), outstandingAmt, isLocked]
}

const answerFees = (car: number, outstandingAmt: number) => {
  getCars.mockResolvedValue({ status: 0, carList: [{ ...parkedCar, outstandingAmt: car }] })
  const outstandingRecords = outstandingAmt > 0 ? [record] : []
  getStatus.mockResolvedValue({ ...debt, outstandingAmt, outstandingRecords })
}

let now: number
beforeEach(async () => {
  startEmptyDatabase()
  now = new Date(2026, 11, 25, 12).getTime()
  jest.spyOn(Date, 'now').mockImplementation(() => now)
  jest.spyOn(parkingDBHelper, 'fetchMallParkingFromServer').mockResolvedValue(true)
  jest.spyOn(parkingService, 'getCarPlateList').mockResolvedValue({ lpnList: [{ lpn: 'QE1068' }] })
  answerFees(32, 96)
  start()
  await paidFees.add(stay)
  await paidFees.add(receipt)
})

const owed = [32, 96, true]
const nothingOwed = [0, 0, false]

test('what is paid asks for nothing for 15 minutes, though the car parks do not know yet', async () => {
  now += 14 * MINUTE
  expect(await findFees()).toEqual(nothingOwed)
  now += MINUTE
  expect(await findFees()).toEqual(owed)
})

test('once the car parks have known of it, a new fee counts', async () => {
  answerFees(0, 0)
  await findFees()
  answerFees(4, 96)
  expect(await findFees()).toEqual([4, 96, true])
})

test('a clock that is set back ends it for good', async () => {
  now -= MINUTE
  expect(await findFees()).toEqual(owed)
  now += 2 * MINUTE
  expect(await findFees()).toEqual(owed)
})

test('the next stay and another receipt cost what they cost', async () => {
  const next = { ...parkedCar, driveInTime: '25-12-2026 14:00:00' }
  getCars.mockResolvedValue({ status: 0, carList: [next] })
  const outstandingRecords = [{ ...record, receiptNo: 'QP2' }]
  getStatus.mockResolvedValue({ ...debt, outstandingRecords })
  expect(await findFees()).toEqual(owed)
})
