import { links } from './links.web'

test('brings a link of its own scheme back to the app, as a phone does', async () => {
  const opened = jest.fn()
  await links.open('dizeVEREdid://setting')
  await new Promise(resolve => setTimeout(resolve))
  const stop = links.subscribe(opened)
  expect(opened.mock.calls).toEqual([['dizeVEREdid://setting']])
  stop()
})

test('never runs an address as a script of the page', async () => {
  const address = 'javascript:alert(1)'
  expect(await links.canOpen(address)).toBe(false)
  await expect(links.open(address)).rejects.toThrow('javascript')
})

test('an address takes the place of the app where the browser opens no window', async () => {
  const assign = jest.fn()
  Object.assign(window, { open: () => null, location: { assign } })
  await links.open('https://partner.example/')
  expect(assign.mock.calls).toEqual([['https://partner.example/']])
})
