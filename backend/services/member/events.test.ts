/*
 * Tests enrolment in events and the check-in at a mall through the routes of a running backend.
 * The helpers read the event list, the points history and the enrolment history again after an
 * action, so the tests judge what a member would see and not just the reply. One backend serves
 * the whole group, and the reset before each test restores the places and points that an earlier
 * test used up.
 */
import { startTestBackend, type TestBackend } from '../../testClient'
import { checkInCodeOf } from '../../world/enrolments'
import { malls } from '../../world/malls'

let backend: TestBackend
let token: string
beforeAll(async () => {
  backend = await startTestBackend()
})
beforeEach(async () => {
  // The reset comes before the login, so the token is issued in the world that the test will use.
  await backend.call('/_control/reset', { method: 'POST' })
  token = await backend.logIn()
})
afterAll(() => backend.close())

type Session = { eventSessionId: number; remainQuota: number; startTime: string }
type EventList = { content: { eventList: { eventId: number; eventSessionList: Session[] }[] } }

/**
 * Asks the backend on every call, so counts from before and after an action can be compared. An
 * unknown session gives undefined.
 */
async function findSession(sessionId: number) {
  const { content } = await backend.askAs<EventList>(token, '/event/list')
  const sessions = content.eventList.flatMap(event => event.eventSessionList)
  return sessions.find(({ eventSessionId }) => eventSessionId === sessionId)
}
const placesLeft = async (sessionId: number) => (await findSession(sessionId))?.remainQuota

type Movement = { points: number; matchedRulesJson: { extraOffer: { objectName: string }[] } }
type Movements = { content: { memberBonusTransactionList: Movement[] } }

async function lastMovement(language: string) {
  const path = '/member/bonuspointhistory'
  const { content } = await backend.askAs<Movements>(token, path, {}, language)
  // Relies on the history starting with the newest movement.
  return content.memberBonusTransactionList[0]
}

type Enrolment = {
  eventRedemptionTransactionId: string
  eventSessionId: number
  status: string
  qrCodes: { code: string }[] | null
}
type History = { content: { eventEnrollmentHistoryList: Enrolment[] } }

async function findEnrolment(sessionId: number) {
  const { content } = await backend.askAs<History>(token, '/member/eventenrollmenthistory')
  const list = content.eventEnrollmentHistoryList
  return list.find(({ eventSessionId }) => eventSessionId === sessionId)
}

/**
 * The form is spread last, so a test can replace the quantity or the password, as the case with
 * the wrong password does.
 */
const enrol = (form: object) =>
  backend.askAs(token, '/event/enrollment', { qty: 1, password: 'Vantor88', ...form })

test('an event begins by the clock in its mall, wherever the phone is', async () => {
  // The pattern is closed at the end, so a time with a trailing Z or an offset would fail; a phone
  // could shift such a time to its own zone.
  expect((await findSession(30010))?.startTime).toMatch(/^\d{4}-\d\d-\d\dT15:00:00$/)
})

test('two persons take two places, their points, and get a code each', async () => {
  // The three places fall to one after two persons enrol, and the 1200 points are 600 for each
  // person.
  expect(await placesLeft(30010)).toBe(3)
  expect(await enrol({ sessionId: 30010, qty: 2 })).toMatchObject({ status: 'S000' })
  expect(await placesLeft(30010)).toBe(1)
  const extraOffer = [{ objectName: '拉坯陶藝班' }]
  expect(await lastMovement('tch')).toMatchObject({
    points: -1200,
    matchedRulesJson: { extraOffer },
  })
  const enrolment = await findEnrolment(30010)
  expect(enrolment).toMatchObject({ status: 'R' })
  // A set drops duplicates, so its size is 2 only if the two codes differ.
  expect(new Set(enrolment?.qrCodes?.map(({ code }) => code)).size).toBe(2)
})

// Five persons break the limit per enrolment, while four are within it but exceed the three places
// left, hence the different codes.
test.each([
  { why: 'a wrong password', form: { sessionId: 30010, password: 'else' }, status: 'F605' },
  { why: 'an unknown session', form: { sessionId: 1 }, status: 'F2105' },
  { why: 'nobody', form: { sessionId: 30010, qty: 0 }, status: 'F400' },
  { why: 'more persons than allowed', form: { sessionId: 30010, qty: 5 }, status: 'F400' },
  { why: 'more persons than places', form: { sessionId: 30010, qty: 4 }, status: 'F2107' },
  { why: 'an event that is yet to open', form: { sessionId: 30040 }, status: 'F2106' },
  { why: 'an event that has closed', form: { sessionId: 30060 }, status: 'F2106' },
  { why: 'more points than there are', form: { sessionId: 30080, qty: 2 }, status: 'F2108' },
])('refuses $why and changes nothing', async ({ form, status }) => {
  // Taken before the attempt and compared afterwards: a refusal may neither use up places in
  // session 30010 nor add a movement of points.
  const before = await Promise.all([placesLeft(30010), lastMovement('eng')])
  expect(await enrol(form)).toMatchObject({ status, content: null })
  expect(await Promise.all([placesLeft(30010), lastMovement('eng')])).toEqual(before)
})

test('a member checks in once, with the code of the mall where the event is', async () => {
  // This enrolment exists in the world from the reset on, so the test does not have to enrol
  // first.
  const { eventRedemptionTransactionId: id } = (await findEnrolment(30030))!
  const checkIn = (mallKey: string, by = token) =>
    backend.askAs(by, '/event/participation', {
      eventRedemptionTransactionId: id,
      mallQRCode: checkInCodeOf(malls.find(({ key }) => key === mallKey)!),
    })
  // The wrong mall and the other member come before the valid check-in, which succeeds only if
  // those refusals left the enrolment open.
  expect(await checkIn('zarvo')).toMatchObject({ status: 'F2109' })
  const stranger = await backend.logIn('60000007')
  expect(await checkIn('solane-place', stranger)).toMatchObject({ status: 'F404' })
  expect(await checkIn('solane-place')).toMatchObject({
    status: 'S000',
    content: { eventRedemptionTransactionId: id },
  })
  // The check-in changes the status and removes the codes, and a second attempt then gets its own
  // refusal.
  expect(await findEnrolment(30030)).toMatchObject({ status: 'A', qrCodes: null })
  expect(await checkIn('solane-place')).toMatchObject({ status: 'F2110' })
})
