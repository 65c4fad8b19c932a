import { act, screen } from '@testing-library/react-native'
import { store } from '@/core/state'
import { startTestStore } from '@/core/testStore'
import { renderScreen, settle } from '@/ui/renderScreen'
import { account } from './feature'
import { changePassword } from './password/changePasswordActions'
import { ChangePasswordResultScreen } from './password/ChangePasswordResultScreen'
import { profileEdit } from './profile/editProfileActions'
import { ProfileResultScreen } from './profile/ProfileResultScreen'

const reply = { status: 'S000', message: '', content: null }

test.each([
  {
    done: changePassword.loaded({ ...reply, errorMessageFlags: [] }),
    open: () => renderScreen(ChangePasswordResultScreen),
    earlier: changePassword.failed('Connection timed out'),
    text: 'Your password has been changed.',
  },
  {
    done: profileEdit.loaded({ ...reply, shouldConfirmPassword: false, saved: {} }),
    open: () => renderScreen(ProfileResultScreen),
    earlier: profileEdit.failed('Connection timed out'),
    text: 'Your profile has been updated',
  },
])('"$text" stays when an earlier try fails late', async ({ done, open, earlier, text }) => {
  startTestStore(account, { loginInfo: { login: { content: 'token' } } })
  store.dispatch(done)
  open()
  await settle()
  act(() => void store.dispatch(earlier))
  expect(screen.getByText(text)).toBeOnTheScreen()
})
