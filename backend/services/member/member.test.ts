/*
 * Runs the member service as a whole through HTTP calls to a test backend, with no access to its
 * inner state. The backend is started once and reset before each test, so a test may change
 * passwords, profiles or consents without harm to the next. Small helpers build open calls, which
 * carry only the API key, and signed calls, which also need the token from a login. Most checks
 * compare the status code of the reply, S000 for success and F with a number for a refusal, and
 * then read the changed data back through another call.
 */
import { sha256 } from '../../core/checks'
import { keyOf } from '../../keys'
import { signedHeaders, startTestBackend, type Reply, type TestBackend } from '../../testClient'

/**
 * Set in beforeAll, so it may be used only inside tests, hooks and helpers, not while the file
 * loads.
 */
let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
// The promise is returned, so that a test starts only after the reset is done.
beforeEach(() => backend.call('/_control/reset', { method: 'POST' }))
afterAll(() => backend.close())

const key = keyOf('MEMBER_API_KEY')
/**
 * The language is part of the path, as in /member-api/tch/upload.
 */
const open = (path: string, body: object = {}, language = 'eng') =>
  backend.json<Reply>(`/member-api/${language}${path}`, { headers: { 'x-api-key': key }, body })

/**
 * The changes are spread last and replace a correct header, which lets a test spoil one header and
 * keep the rest valid.
 */
const signed = (token: string, changes: Record<string, string> = {}) => ({
  method: 'POST',
  headers: { ...signedHeaders(token), ...changes },
})

/**
 * This goes through another path prefix than the other member calls and has no language in it.
 */
const profile = (token: string, changes?: Record<string, string>) =>
  backend.json<Reply>('/aws-gateway/member/memberProfile', signed(token, changes))

/**
 * Left out arguments stay undefined, so the defaults of backend.logIn choose the member. The
 * result is null when the login is refused.
 */
const logIn = (phone?: string, password?: string) => backend.logIn(phone, password)

test('signs as the app does', () => {
  // The expected digest is written out, not computed with the same helper, so a change in the hash
  // or its encoding can't pass unnoticed.
  expect(sha256('k1:1700000000000:tok-1')).toBe(
    'f0585ac20ae35d341f4fb697f45e70c783dfb682578dd2e949cba898cfb82e74',
  )
})

// The first phone number exists and the second doesn't, yet both get F005, so the reply doesn't
// tell which of the two was wrong.
test.each([
  { phone: '60000001', password: 'wrong', language: 'tch', status: 'F005', text: '密碼不正確' },
  { phone: '60000099', password: 'Vantor88', language: 'sch', status: 'F005', text: '密码不正确' },
])('refuses the login of $phone with $status', async ({ language, status, text, ...login }) => {
  // What remains in login after the named fields is the phone and the password.
  const reply = await open('/member/login', { phonePrefix: '852', ...login }, language)
  expect(reply).toMatchObject({ status, content: null })
  expect(reply.message[0]).toContain(text)
})

test('hands the profile, without the password, only to a signed call of a known session', async () => {
  const token = await logIn()
  const reply = await profile(token)
  expect(reply).toMatchObject({ status: 'S000', content: { memberId: '80426173' } })
  // The whole reply is searched as text, so the password would be found under any field name.
  expect(JSON.stringify(reply)).not.toContain('Vantor88')

  // One thing is wrong at a time, which ties each status to its cause: F003 to the signature, F001
  // to the key and F002 to the token.
  expect(await profile(token, { 'x-api-sign': sha256('else') })).toMatchObject({ status: 'F003' })
  expect(await profile(token, { 'x-api-key': 'else' })).toMatchObject({ status: 'F001' })
  expect(await profile('unknown')).toMatchObject({ status: 'F002', content: null })
  // The token contains the member's number. Putting another number into a valid token must not
  // open that member's session, even though the call is signed correctly for the changed token.
  const changed = token.replace('80426173', '80426207')
  expect(await profile(changed)).toMatchObject({ status: 'F002' })
})

/**
 * Posts the web form that the registration page uses and returns the page as text, since success
 * and errors are both shown there.
 */
async function register(phone: string, password: string) {
  const body = new FormData()
  Object.entries({ phonePrefix: '852', phone, password }).forEach(field => body.set(...field))
  return (await backend.call('/registration/en/new-registration.html', { body })).text()
}

// The number is registered with a space and used without one for the login, so the form must store
// it without spaces.
test('a newcomer registers, is asked for the rest, and is forgotten by a reset', async () => {
  expect(await register('6123 4567', 'Welcome88')).toContain('You are a member now.')
  const token = await logIn('61234567', 'Welcome88')
  const content = { result: true, fromMallId: 5004 }
  expect(await backend.askAs(token, '/member/checkmemberfirstlogin')).toMatchObject({ content })
  // A login that worked before the reset must fail after it, which shows that new accounts are
  // dropped too.
  await backend.call('/_control/reset', { method: 'POST' })
  expect(await logIn('61234567', 'Welcome88')).toBeNull()
})

// The third row also checks that the input comes back escaped: its quote and angle brackets must
// appear as entities inside the value attribute. In the first row the number is taken, and the
// failed login shows that the existing account kept its own password.
test.each([
  { phone: '60000001', password: 'Welcome88', text: 'registered already' },
  { phone: '6123456', password: 'Welcome88', text: '8 digits' },
  { phone: '"><b>', password: 'Welcome88', text: 'value="&quot;&gt;&lt;b&gt;"' },
  { phone: '61234567', password: 'Short1', text: 'class="error">8 to 12 characters' },
])('registers nobody as $phone with $password', async ({ phone, password, text }) => {
  expect(await register(phone, password)).toContain(text)
  expect(await logIn(phone, password)).toBeNull()
})

// Only this member is logged in here because its sessions are short: valid at once, over 31
// seconds later.
test('ends the short sessions of one member', async () => {
  const token = await logIn('60000009')
  expect(await profile(token)).toMatchObject({ status: 'S000' })
  const later = Date.now() + 31_000
  // Moves the clock instead of waiting. It is restored at the end so that later tests have the
  // real time again.
  const now = jest.spyOn(Date, 'now').mockReturnValue(later)
  expect(await profile(token)).toMatchObject({ status: 'F002' })
  now.mockRestore()
})

test('keeps what a first login tells, until a reset', async () => {
  const token = await logIn('60000004')
  const call = (path: string, body: object) =>
    backend.json<Reply>(`/member-api/eng/member/${path}`, { ...signed(token), body })
  // Asked three times: before the form, after it and after a reset, with the results true, false
  // and true.
  const firstLogin = () => call('checkmemberfirstlogin', { applyCheck: true })
  expect(await firstLogin()).toMatchObject({ content: { result: true, fromMallId: 5004 } })

  const names = {
    firstNameLang1: 'Grace',
    lastNameLang1: 'Wong',
    firstNameLang2: '',
    lastNameLang2: '',
  }
  const form = {
    ...names,
    country: 290000002,
    title: 2,
    age: 41,
    birthdayMonth: 8,
    email: 'g@w.hk',
  }
  // The same form with only the age changed is refused, so the age alone must be the reason.
  expect(await call('editprofilename', { ...form, age: 7 })).toMatchObject({ status: 'F400' })
  expect(await call('editprofilename', form)).toMatchObject({ status: 'S000' })
  expect(await firstLogin()).toMatchObject({ content: { result: false } })
  // The form calls the month birthdayMonth, but the profile gives it back as birthMonth.
  expect(await profile(token)).toMatchObject({ content: { age: 41, birthMonth: 8 } })

  await backend.call('/_control/reset', { method: 'POST' })
  expect(await firstLogin()).toMatchObject({ content: { result: true } })
})

test('sends a new password to whoever knows the e-mail address', async () => {
  const ask = (email: string) =>
    open('/member/forgotpassword', { phonePrefix: '852', phone: '60000001', email })
  // A wrong address must change nothing, so the old password still works afterwards.
  expect(await ask('else@example.com')).toMatchObject({ status: 'F007' })
  expect(await logIn()).toEqual(expect.any(String))

  // The address is typed with capitals and the mail goes to the form in small letters, so case
  // must not matter.
  expect(await ask('Julian.Ho@example.com')).toMatchObject({ status: 'S000' })
  const [mail] = await backend.json<{ to: string; text: string }[]>('/_control/mails')
  expect(mail).toMatchObject({ to: 'julian.ho@example.com' })
  expect(await logIn()).toBeNull()
  // The new password is the last word of the mail, so a text that ends with anything else, even a
  // full stop, breaks this line.
  expect(await logIn('60000001', mail!.text.split(' ').pop())).toEqual(expect.any(String))
})

test('keeps the e-mail address and region of a member, if there is such a place', async () => {
  const token = await logIn()
  const save = (region: object) =>
    backend.json<Reply>('/member-api/eng/member/editprofile', {
      ...signed(token),
      body: { email: 'ho@example.com', ...region },
    })
  const kaiTak = {
    country: 290000002,
    city: 280000002,
    district: 270000013,
    subDistrict: 190000132,
  }
  // Each number may exist, but the city doesn't fit the district, and the places are checked
  // together.
  expect(await save({ ...kaiTak, city: 280000001 })).toMatchObject({ status: 'F400' })
  expect(await save(kaiTak)).toMatchObject({ status: 'S000' })
  expect(await profile(token)).toMatchObject({ content: { email: 'ho@example.com', ...kaiTak } })
  // No city is sent this time. The profile must then show null and not keep the city and district
  // saved just before.
  const macau = { country: 290000004, subDistrict: '', district: '' }
  expect(await save(macau)).toMatchObject({ status: 'S000' })
  expect(await profile(token)).toMatchObject({ content: { city: null, district: null } })
})

test('takes the new password after a change', async () => {
  const token = await logIn()
  const change = (oldPassword: string, newPassword: string) =>
    backend.json<Reply>('/member-api/eng/member/changepassword', {
      ...signed(token),
      body: { oldPassword, newPassword },
    })
  // F005 stands for a wrong old password and F008 for a new one that breaks the rules. Neither may
  // change the password, as the third call still succeeds with the old one.
  expect(await change('wrong', 'Harbour99')).toMatchObject({ status: 'F005' })
  expect(await change('Vantor88', 'short')).toMatchObject({ status: 'F008' })
  expect(await change('Vantor88', 'Harbour99')).toMatchObject({ status: 'S000' })
  expect(await logIn('60000001', 'Harbour99')).toEqual(expect.any(String))
})

// Follows the app's steps: upload the picture, send its path with the receipt, then ask for the
// history.
test('stores a picture of a receipt and lists the receipt', async () => {
  const token = await logIn()
  const form = new FormData()
  form.append('files[]', new Blob(['picture'], { type: 'image/jpeg' }), 'my_photo.jpeg')
  const upload = await backend.json<Reply>('/member-api/eng/upload', {
    ...signed(token),
    body: form,
  })
  // The upload gives two forms of the location: url is fetched to compare the bytes, path is what
  // the receipt refers to.
  const [picture] = upload.content as { path: string; url: string }[]
  expect(await (await fetch(picture!.url)).text()).toBe('picture')

  const receiptList = [
    { shop: { shopId: 5001 }, amount: 320, receiptTransactionImage: picture!.path },
  ]
  const body = { mallId: 5, transactionDate: '2026-01-02', receiptList }
  await backend.call('/member-api/eng/spending/receiptupload', { ...signed(token), body })
  // The request names only the shop's id, so the shop name in the history shows that the service
  // looked it up.
  const history = await backend.json<Reply>('/member-api/eng/member/transactionhistory', {
    ...signed(token),
    body: { numberOfLastRecord: 100, todayOnly: true, mallId: 5 },
  })
  expect(history.content).toMatchObject({
    memberSpendingTransactionList: [{ amount: 320, receiptList: [{ shopName: 'Ardenne Vale' }] }],
  })
})

test('refuses a form that cannot be read in its own words', async () => {
  // The content type lacks the boundary that multipart needs, so the body can't be split into
  // parts.
  const headers = { 'x-api-key': key, 'content-type': 'multipart/form-data' }
  const reply = await backend.call('/member-api/tch/upload', { headers, body: 'abc' })
  // Here the HTTP status is 400 too, and the body still has the service's usual fields.
  expect(reply.status).toBe(400)
  expect(await reply.json()).toMatchObject({ status: 'F400', content: null })
})

test.each(['/member/login', '/reward/detail', '/shop/list', '/ocr/result', '/reward/allmall/v2'])(
  'answers nonsense sent to %s in its own form',
  async path => {
    const headers = { 'x-api-key': key }
    // Fields of wrong types in valid JSON. The object with toString set to 1 would throw if code
    // turned it into a text without checking it first.
    const noText = '{"phone":{"a":1},"mallId":"../1","rewardIds":[{"toString":1}]}'
    // In turn: broken JSON, wrong field types, an array and a bare text in place of an object.
    for (const body of ['[[', noText, '[1]', '"x"']) {
      const reply = await backend.json<Reply>(`/member-api/eng${path}`, { headers, body })
      // The route may accept or refuse the nonsense, but the status must be S or F with 3 or 4
      // digits, such as F005 or F2106.
      expect(reply.status).toMatch(/^[SF]\d{3,4}$/)
      expect(reply.message).toHaveLength(1)
    }
  },
)

test('remembers what a member agrees to be sent and likes to read', async () => {
  const token = await backend.logIn()
  const ask = (path: string, body?: object) => backend.askAs(token, path, body)
  expect(await ask('/mission/getMission')).toMatchObject({ status: 'S000', content: {} })
  // A missing answer is refused, not taken as a no.
  expect(await ask('/mission/updateMission', {})).toMatchObject({ status: 'F400' })
  await ask('/mission/updateMission', { receivePromotion: true })
  expect(await ask('/mission/getMission')).toMatchObject({ content: { receivePromotion: true } })

  const save = (topicList: unknown[]) => ask('/articlefeedback/saveTopicPreference', { topicList })
  expect(await save([5, 99])).toMatchObject({ status: 'F400' })
  expect(await save([5, 2])).toMatchObject({ status: 'S000' })
  // Saved as 5, 2 but returned as 2, 5: the reply follows the order of the topic list, not the
  // order of the member's choice.
  const topicList = [{ topicId: 2 }, { topicId: 5, nameLang2: '親子' }]
  expect(await ask('/articlefeedback/getTopicPreference')).toMatchObject({ content: { topicList } })
})
