import { memberService } from '@/core/member/memberService'
import type { MemberProfileReply } from '@/core/session/sessionState'
import { type AppState, setStore } from '@/core/state'
import { firebaseAnalytics } from '@/platform/firebaseAnalytics'
import { actionCreators, memberProfileAnswers } from './memberProfileActions'
import { loadProfile, loadVerifyToken } from './memberProfileWorkers'

const profile = (status: string) =>
  ({ status, message: '', content: { memberId: '7' } }) as MemberProfileReply
const memberProfile = jest.spyOn(memberService, 'memberProfile')
const loginVerifyToken = jest.spyOn(memberService, 'loginVerifyToken')
const logEvent = jest.spyOn(firebaseAnalytics, 'logEvent')

let loginToken: string | null
let isLoading: boolean
const getState = () =>
  ({
    loginInfo: { login: loginToken && { content: loginToken } },
    memberProfile: { isLoading },
  }) as AppState

async function load() {
  const dispatch = jest.fn()
  await loadProfile(actionCreators.getMemberProfile('token'), { dispatch, getState })
  return dispatch.mock.calls.map(([action]: [unknown]) => action)
}

const settle = () => new Promise(resolve => setTimeout(resolve, 20))

beforeEach(() => {
  loginToken = 'token'
  isLoading = true
  setStore({ getState, dispatch: jest.fn(), subscribe: jest.fn() })
})

test('a good profile asks for the verify token, and counts the first login once', async () => {
  const reply = profile('S000')
  memberProfile.mockResolvedValue(reply)
  const answers = [
    memberProfileAnswers.profileLoaded(reply),
    memberProfileAnswers.requestVerifyToken(reply),
  ]
  expect(await load()).toEqual(answers)
  await settle()
  expect(await load()).toEqual(answers)
  await settle()
  expect(logEvent.mock.calls.map(([name]) => name)).toEqual(['FIRST_LOGIN'])
})

test('a refused profile is answered and asks for nothing', async () => {
  memberProfile.mockResolvedValueOnce(profile('F000'))
  expect(await load()).toEqual([memberProfileAnswers.profileFailed(profile('F000'))])
})

test.each([
  { now: 'nobody', token: null, isWaiting: true, answers: [actionCreators.clearMemberProfile()] },
  { now: 'another member', token: 'next', isWaiting: false, answers: [] },
])(
  'with $now logged in, a late answer brings nobody back',
  async ({ token, isWaiting, answers }) => {
    const changeLogin = () => {
      loginToken = token
      isLoading = isWaiting
    }
    memberProfile.mockImplementationOnce(() => {
      changeLogin()
      return Promise.resolve(profile('S000'))
    })
    expect(await load()).toEqual(answers)

    loginToken = 'token'
    memberProfile.mockImplementationOnce(() => {
      changeLogin()
      return Promise.reject(new Error('Connection timed out'))
    })
    expect(await load()).toEqual(answers)

    loginToken = 'token'
    loginVerifyToken.mockImplementationOnce(() => {
      changeLogin()
      return Promise.resolve({ verifytoken: 'old' })
    })
    const dispatch = jest.fn()
    await loadVerifyToken(memberProfileAnswers.requestVerifyToken(profile('S000')), { dispatch })
    expect(dispatch).not.toHaveBeenCalled()
  },
)
