import { setAlertPresenter, showSystemAlert } from './systemAlert.web'

test('alerts wait for somebody who shows them', () => {
  const first = jest.fn()
  const second = jest.fn()
  showSystemAlert({ title: 'early', buttons: [] })
  setAlertPresenter(first)
  expect(first.mock.calls).toEqual([[{ title: 'early', buttons: [{ text: 'OK' }] }]])

  setAlertPresenter(null)
  showSystemAlert({ title: 'between', buttons: [{ text: 'Yes' }] })
  setAlertPresenter(second)
  expect(second.mock.calls).toEqual([[{ title: 'between', buttons: [{ text: 'Yes' }] }]])
})
