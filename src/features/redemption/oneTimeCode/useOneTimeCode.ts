import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import type { LongLanguageCode } from '@/core/language/languageCodes'
import type { Patience } from '@/core/requests/request'
import { store } from '@/core/state'
import { useInterval } from '@/core/useInterval'
import type { CodeState } from '@/features/rewards/catalogue/rewardsReplies'
import { type CodeStatus, pointDollarStatus } from './pointDollarStatus'

const { PAYMENT_PENDING, PAYMENT_REDEEMED, PAYMENT_CANCEL } = pointDollarStatus

/** A code expires so many seconds after the press that asks for it, a coupon's like any other. */
const VALID_TIME = 60

/** The last question decides, and nobody should look at a dead code for long. */
const inShort: Patience = { customTimeout: 5000, isSilent: true }

type TokenAnswer = { token?: string; errorCode?: string }

type CodeServer = {
  createToken: () => Promise<TokenAnswer | null>
  fetchStatus: (token: string, patience?: Patience) => Promise<CodeState>
}

const idle = {
  isModalVisible: false,
  isLoading: false,
  qrCodeToken: null as string | null,
  validTime: VALID_TIME,
  processStatus: PAYMENT_PENDING as CodeStatus,
  transactionId: '',
  redeemedDateTime: '',
  shopName: '',
  mallName: '',
  isCounting: false,
}
type Code = typeof idle

/** Whom the answers are for: those to an earlier attempt are worthless. */
type Attempt = { startedAt: number }

const beginAttempt = (): Attempt => ({ startedAt: Date.now() })

const secondsLeft = ({ startedAt }: Attempt) =>
  VALID_TIME - Math.round((Date.now() - startedAt) / 1000)

/**
 * A code that a shop can read once, within a minute, and what becomes of it. The server is asked every
 * second while the screen is in front:
 *
 *     const { code, start, reset } = useOneTimeCode({ createToken, fetchStatus })
 */
export function useOneTimeCode({ createToken, fetchStatus }: CodeServer) {
  const navigation = useNavigation()
  const [language] = useState(() => store.getState().settings.vipLanguage)
  const [code, setCode] = useState(idle)
  const attempt = useRef<Attempt>(null)
  useEffect(() => () => void (attempt.current = null), [])

  function reset() {
    attempt.current = null
    setCode(idle)
  }

  /** Tells whether it is a new attempt: one at a time is enough. */
  function start(): boolean {
    if (attempt.current) return false
    attempt.current = beginAttempt()
    setCode({ ...idle, isModalVisible: true, isLoading: true, isCounting: true })
    void requestToken(attempt.current)
    return true
  }

  async function requestToken(own: Attempt) {
    const answer: TokenAnswer | null = await createToken().catch(readRefusal)
    if (attempt.current !== own) return
    const qrCodeToken = answer?.token
    if (qrCodeToken && secondsLeft(own) > 0) {
      return setCode(now => ({ ...now, qrCodeToken, isLoading: false }))
    }
    reset()
    if (answer?.errorCode === 'F101') navigation.dispatch(StackActions.replace('LoginConfirm'))
  }

  async function ask(own: Attempt, token: string, isLast: boolean) {
    const state = await fetchStatus(token, isLast ? inShort : undefined).catch(() => null)
    if (attempt.current === own) setCode(now => follow(now, state, isLast, language))
  }

  useInterval(
    () => {
      const own = attempt.current
      if (!own) return
      // A minute ends on the server, too: what comes in its last second is seen a second later.
      const isLast = code.validTime === 0
      const validTime = Math.max(0, Math.min(code.validTime - 1, secondsLeft(own)))
      setCode(now => ({ ...now, validTime, isCounting: now.isCounting && !isLast }))
      if (code.qrCodeToken) void ask(own, code.qrCodeToken, isLast)
    },
    code.isCounting ? 1000 : null,
  )

  return { code, start, reset }
}

/** The server refuses with an HTTP error, whose body names the reason. */
function readRefusal(failure: unknown): TokenAnswer {
  const { data } = (failure ?? {}) as { data?: { errorCode?: string } | null }
  return { errorCode: data?.errorCode }
}

/** `state` is null where no answer has come. */
function follow(now: Code, state: CodeState | null, isLast: boolean, language: LongLanguageCode) {
  // That a shop has read the code is the end, however late one hears of it.
  if (now.processStatus === PAYMENT_REDEEMED) return now
  if (state?.status === PAYMENT_REDEEMED) {
    return { ...now, ...describeUse(state, language), isCounting: false }
  }
  const isOver = now.validTime === 0
  if (isLast || state?.status === PAYMENT_CANCEL) {
    return { ...now, processStatus: PAYMENT_CANCEL, isCounting: now.isCounting && !isOver }
  }
  return state && !isOver ? { ...now, processStatus: PAYMENT_PENDING } : now
}

function describeUse(state: CodeState, language: LongLanguageCode) {
  const { transactionId, couponRedemptionTransactionId, redeemedDate = '' } = state
  const names = {
    eng: [state.shopNameEng, state.mallNameEng],
    tch: [state.shopNameTch, state.mallNameTch],
    sch: [state.shopNameSch, state.mallNameSch],
  }
  const [shopName = '', mallName = ''] = names[language]
  return {
    processStatus: PAYMENT_REDEEMED,
    transactionId: transactionId ?? couponRedemptionTransactionId ?? '',
    redeemedDateTime: redeemedDate,
    shopName,
    mallName,
  }
}
