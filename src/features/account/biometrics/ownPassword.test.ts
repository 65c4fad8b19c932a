import { startTestStore } from '@/core/testStore'
import { credentials } from '@/platform/credentials'
import { renewOwnPassword } from './ownPassword'

test.each([
  { entry: 'their own', username: '852-60000001', login: 'token', kept: 'new' },
  { entry: "another member's", username: '852-60000002', login: 'token', kept: 'old' },
  { entry: 'none', username: null, login: 'token', kept: undefined },
  {
    entry: 'that of who has logged in since',
    username: '852-60000001',
    login: 'next',
    kept: 'old',
  },
])('a new password of a member with $entry leaves "$kept" stored', async row => {
  const content = { phonePrefix: '852', phone: '60000001' }
  const loginInfo = { login: { content: row.login } }
  startTestStore([], { loginInfo, memberProfile: { memberProfile: { content } } })
  await credentials.remove()
  if (row.username) await credentials.save(row.username, 'old')
  await renewOwnPassword('token', 'new')
  expect((await credentials.read())?.password).toBe(row.kept)
})
