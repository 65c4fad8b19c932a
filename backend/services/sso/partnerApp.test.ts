import { createCipheriv, createDecipheriv } from 'node:crypto'
import { keyOf } from '../../keys'
import { signedHeaders, startTestBackend, type TestBackend } from '../../testClient'

let backend: TestBackend
beforeAll(async () => {
  backend = await startTestBackend()
})
afterAll(() => backend.close())

const cipher = ['aes-256-cbc', keyOf('SSO_SECURE_KEY'), keyOf('SSO_IV')] as const

function encrypt(text: string): string {
  const work = createCipheriv(...cipher)
  return work.update(text, 'utf8', 'base64') + work.final('base64')
}

/** The data for the app in the link on the partner's page. */
async function readLink() {
  const page = await (await backend.call('/partners/app/?lang=en')).text()
  const [, payload = ''] = /href="dizeveredid:\/\/sso\/([^"]+)"/.exec(page) ?? []
  const work = createDecipheriv(...cipher)
  const text = work.update(payload, 'base64', 'utf8') + work.final('utf8')
  const [apiKey = '', appId = '', address = ''] = text.split(',')
  return { apiKey, appId, address }
}

async function startSession(apiKey: string, appId: string) {
  const token = await backend.logIn()
  const headers = { ...signedHeaders(token), 'x-api-key': apiKey, 'x-app-id': appId }
  return backend.json<{ memberId: string; sessionToken: string }>('/sso/v1/session', {
    headers,
    body: { userToken: token },
  })
}

const showAnswer = async (text: string) => {
  const { address } = await readLink()
  const answer = `${address}/${text}`
  return (await backend.call(answer.replace(backend.origin, ''))).text()
}

test('the partner learns who has logged in, from a session of its own alone', async () => {
  const { apiKey, appId } = await readLink()
  const { memberId, sessionToken } = await startSession(apiKey, appId)
  const account = Buffer.from(`${apiKey},852,60000001`).toString('base64')
  const page = await showAnswer(encrypt(`1,${account},${memberId},${sessionToken}`))
  expect(page).toContain('+852 60000001')
  expect(page).toContain(sessionToken)

  const invented = await showAnswer(encrypt(`1,${account},${memberId},else`))
  expect(invented).toContain('not one of The Vantor')
})

test('the partner learns that nobody has logged in, and takes no nonsense', async () => {
  expect(await showAnswer(encrypt('0,,,'))).toContain('You are not logged in')
  expect(await showAnswer('bm9uc2Vuc2U=')).toContain('not one of The Vantor')
})
