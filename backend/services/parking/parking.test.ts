import { sha256 } from '../../core/checks'
import { keyOf } from '../../keys'
import { startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

type Answer = { status?: string | number; carList?: { lpn: string; parkingTime: string }[] }

function askForCars(memberToken: string, key = keyOf('PARKING_API_KEY')) {
  const time = String(Date.now())
  const headers = {
    'x-cpms-key': key,
    'x-cpms-timestamp': time,
    'x-cpms-sign': sha256(`${key}_${time}`),
  }
  return backend.json<Answer>('/parking-contactless/parkingInfo', {
    headers,
    body: { memberToken },
  })
}

test("a member's car stays parked, and nobody else learns where", async () => {
  const token = await backend.logIn()
  const { status, carList } = await askForCars(token)
  expect(status).toBe(0)
  expect(carList).toMatchObject([{ lpn: 'QE 1068', mallId: 5 }])
  expect(carList?.[0]?.parkingTime).toMatch(/^\d\d:\d\d$/)
  expect(await askForCars('')).toMatchObject({ status: 'F002' })
  expect(await askForCars(token, 'another key')).toMatchObject({ status: 'F003' })
})

test('an outstanding fee is told to its own member alone', async () => {
  const askFor = async (vid: string, memId: string) => {
    const login = await backend.json<{ verifytoken: string }>('/home-fresh/login', {
      body: { vid },
    })
    const body = { memId, verifytoken: login.verifytoken }
    return backend.json<object>('/autopay/AppCheckStatus', { body })
  }
  const debtor = '80426213'
  const owed = { FA: 1, outstandingAmt: 96, outstandingRecords: [{ lpn: 'TR 4406' }] }
  expect(await askFor(debtor, debtor)).toMatchObject(owed)
  expect(await askFor('80426173', '80426173')).toMatchObject({ FA: 0, outstandingRecords: [] })
  expect(await askFor('80426173', debtor)).not.toHaveProperty('outstandingAmt')
})

test('autopay stays off until the member switches it on again', async () => {
  const memId = '80426173'
  const login = await backend.json<{ verifytoken: string }>('/home-fresh/login', {
    body: { vid: memId },
  })
  const ask = (path: string, fields = {}) => {
    const body = { memId, verifytoken: login.verifytoken, ...fields }
    return backend.json<{ FA: number }>(`/autopay/${path}`, { body })
  }
  for (const Autopay of [2, 0]) {
    expect(await ask('AppUpdateStatus', { Autopay })).toMatchObject({ FA: Autopay })
    await ask('AppUpdateStatus', { update: 1 })
    expect(await ask('AppCheckStatus')).toMatchObject({ FA: Autopay })
  }
})
