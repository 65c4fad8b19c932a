import { fireEvent, screen } from '@testing-library/react-native'
import { startTestStore } from '@/core/testStore'
import { account } from '@/features/account/feature'
import { renderScreen } from '@/ui/renderScreen'
import { BiometricEnableScreen } from './BiometricEnableScreen'

jest.mock('@/ui/browser/HtmlContentView', () => ({ HtmlContentView: () => null }))

test.each([
  { typed: '', answer: 'Enable', calls: [['login', 'secret']] },
  { typed: 'known', answer: 'Enable', calls: [['login', 'known']] },
  { typed: '', answer: 'Later', calls: [['cancel']] },
])('$answer with "$typed" typed before calls $calls', ({ typed, answer, calls }) => {
  const called: string[][] = []
  startTestStore(account)
  const moves = renderScreen(BiometricEnableScreen, {
    params: {
      passwordText: typed,
      handleBiometricLogin: password => void called.push(['login', password]),
      handleBiometricCancel: () => void called.push(['cancel']),
    },
  })
  if (typed) expect(screen.queryByLabelText('Password')).toBeNull()
  else fireEvent.changeText(screen.getByLabelText('Password'), 'secret')
  fireEvent.press(screen.getByRole('button', { name: answer }))
  expect(called).toEqual(calls)
  expect(moves).toEqual([['GO_BACK']])
})
