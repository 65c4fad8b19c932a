import { keyOf } from '../../keys'
import { startTestBackend, type Reply, type TestBackend } from '../../testClient'

let backend: TestBackend
let vipToken: string
beforeAll(async () => {
  backend = await startTestBackend()
  vipToken = await backend.logIn()
})
beforeEach(() => backend.call('/_control/reset', { method: 'POST' }))
afterAll(() => backend.close())

type Message = { vipMsgId: string; title: string; msgStatus: string; webViewLink: string | null }

function ask<Answer = Reply>(endpoint: string, body: object = {}, language = 'eng') {
  const headers = { 'x-api-key': keyOf('PUSH_API_KEY') }
  const all = { headers, body: { vipToken, ...body } }
  return backend.json<Answer>(`/push-api/${language}/${endpoint}`, all)
}
const inbox = async (language?: string) =>
  (await ask<{ content: Message[] }>('vipInboxAPI', {}, language)).content
const unread = async () => (await ask('vipInboxCountUnreadMessageAPI')).content

test('what is read or deleted stays so, and counts', async () => {
  const [first, second, ...others] = await inbox()
  expect(await unread()).toBe(2)
  const change = (vipMsgId: string, action: string) =>
    ask('vipInboxChangeStatusAPI', { vipMsgId, action })
  await change(first!.vipMsgId, 'read')
  await change(second!.vipMsgId, 'delete')
  expect(await unread()).toBe(0)
  expect(await inbox()).toEqual([{ ...first, msgStatus: 'R' }, ...others])
  expect((await inbox('tch'))[0]).toMatchObject({ title: '本週末雙倍積分' })
})

test('a message for members reaches those who are logged in on a phone', async () => {
  const push = (title: string, vipPush = '1') =>
    backend.call('/_control/push', { body: { title, vipPush } })
  const titles = async () => (await inbox()).slice(0, 2).map(({ title }) => title)
  await push('Too early')
  await ask('vipRegAPI', { token: 'phone' })
  await push('For members')
  await push('For everybody', '0')
  expect(await titles()).toEqual(['For members', 'Double points this weekend'])

  expect(await ask('vipLogoutAPI')).toMatchObject({ status: 'S000' })
  await push('Too late')
  expect(await titles()).toEqual(['For members', 'Double points this weekend'])
})

test('a phone without a login may log out, one with an unknown one may not', async () => {
  expect(await ask('vipLogoutAPI', { vipToken: null })).toMatchObject({ status: 'S000' })
  expect(await ask('vipLogoutAPI', { vipToken: 'else' })).toMatchObject({ status: 'F002' })
})
