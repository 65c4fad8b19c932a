import { type Partner, readPartner, writeLogin, writeRefusal } from './partnerMessages'

const partner: Partner = { apiKey: 'key-7', appId: 'TAPP3', urlSchema: 'partner://back' }

// These texts were created by another program, as the partners' apps in use depend on this format.
test.each([
  { payload: 'k3EWTihEyCIMkd+rpRJwo26qF15ynKH2SkusDYcJvjs=', expected: partner },
  {
    // With an additional field.
    payload: 'Nw3lZQxNmt9693NgDnC3FHpz0CJh0B/OIRMI5+YervSh6BtelTY997OBA6ESH/jT',
    expected: { ...partner, apiKey: '鑰匙' },
  },
  { payload: 'nLdL3+Xcx66gz8wEoMRpvg==', expected: { ...partner, urlSchema: '' } },
])('reads $expected', async ({ payload, expected }) => {
  expect(await readPartner(payload)).toEqual(expected)
})

test.each([
  { name: 'no ciphertext', payload: 'bm9uc2Vuc2U=' },
  { name: 'no UTF-8', payload: 'kuUHfsHu0BI0eX2AIJyK5g==' },
])('refuses what is $name', async ({ payload }) => {
  await expect(readPartner(payload)).rejects.toThrow()
})

test('writes who has logged in, or that nobody has', async () => {
  const session = { memberId: 80426173, sessionToken: 'session-1' }
  expect(await writeLogin(partner, { phonePrefix: '852', phone: '60000001' }, session)).toBe(
    'OveyYTbSXMHLl+R3OX3ghqWyDAfVddnQDecxUe7GpKxyK0mTYGJ6oZ0dWecEEZUf',
  )
  expect(await writeRefusal()).toBe('ODJiKQGTHd2AUvQF9DQlCA==')
})
