import { adobeAnalytics } from '@/platform/adobeAnalytics'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import { AdobeService, FirebaseService } from './analytics'

test('actions without data are not sent, and a failing kit is not noticed', () => {
  const send = jest.spyOn(adobeAnalytics, 'trackAction').mockImplementation(() => {
    throw new Error('kit')
  })
  AdobeService.trackAction('setting_click', null)
  AdobeService.trackAction('setting_click', {})
  expect(send).not.toHaveBeenCalled()
  AdobeService.trackAction('setting_click', { 'qeloMall.theVantor.action.event': 'setting_click' })
  expect(send).toHaveBeenCalledTimes(1)
})

test('events go out after the tap that caused them, with a text for a missing member', () => {
  jest.useFakeTimers()
  const send = jest.spyOn(firebaseAnalytics, 'logEvent').mockImplementation(() => {})
  FirebaseService.logEvent('Home', '')
  expect(send).not.toHaveBeenCalled()
  jest.runAllTimers()
  expect(send).toHaveBeenCalledWith('Home', { MemberID: 'undefined' })
  jest.useRealTimers()
})
