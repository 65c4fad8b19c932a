import { memberService } from '@/core/member/memberService'
import { getUserLogin, isStillLoggedIn } from '@/core/session/session'
import { type Dispatching, worker, type WorkerApi } from '@/core/workers'
import { identifyMember, logFirstLoginOnPhone } from './memberAnalytics'
import { actionCreators, memberProfileAnswers } from './memberProfileActions'

type ProfileRequest = ReturnType<typeof actionCreators.getMemberProfile>
type VerifyTokenRequest = ReturnType<typeof memberProfileAnswers.requestVerifyToken>

export async function loadProfile({ payload }: ProfileRequest, { dispatch, getState }: WorkerApi) {
  /** After a logout the answer would bring back the data of a member who has left. */
  async function isTooLate() {
    if (await isStillLoggedIn(payload.loginToken)) return false
    // By now the profile may be the next member's.
    if (getState().memberProfile.isLoading) dispatch(actionCreators.clearMemberProfile())
    return true
  }

  try {
    const reply = await memberService.memberProfile(payload.loginToken)
    if (await isTooLate()) return
    if (reply.status !== 'S000') {
      dispatch(memberProfileAnswers.profileFailed(reply))
    } else {
      identifyMember(reply.content.memberId)
      void logFirstLoginOnPhone(reply.content.memberId)
      dispatch(memberProfileAnswers.profileLoaded(reply))
      dispatch(memberProfileAnswers.requestVerifyToken(reply))
    }
  } catch (error) {
    if (await isTooLate()) return
    dispatch(memberProfileAnswers.profileFailed(error))
  }
}

export async function loadVerifyToken({ payload }: VerifyTokenRequest, { dispatch }: Dispatching) {
  try {
    const loginToken = await getUserLogin()
    const { verifytoken } = await memberService.loginVerifyToken(payload.content.memberId)
    if (!(await isStillLoggedIn(loginToken))) return
    dispatch(memberProfileAnswers.verifyTokenLoaded(verifytoken))
  } catch (error) {
    dispatch(memberProfileAnswers.verifyTokenFailed(error))
  }
}

async function loadMasterData({ dispatch }: Dispatching) {
  try {
    dispatch(memberProfileAnswers.masterDataLoaded(await memberService.masterData()))
  } catch (error) {
    dispatch(memberProfileAnswers.masterDataFailed(error))
  }
}

export const memberProfileWorkers = [worker(actionCreators.getMemberProfile, loadProfile)]
export const verifyTokenWorkers = [worker(memberProfileAnswers.requestVerifyToken, loadVerifyToken)]
export const masterDataWorkers = [
  worker(actionCreators.fetchMasterData, (_action, api) => loadMasterData(api)),
]
