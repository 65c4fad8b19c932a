import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import type { ScreenProps } from '@/core/navigation'
import { getRefusalText } from '@/core/requests/refusalText'
import { answered } from '@/core/runWorkers'
import { findLogin } from '@/core/session/session'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLastLoaded } from '@/core/useLastLoaded'
import { whenInFront } from '@/core/whenInFront'
import { requestMissingProfile } from '@/features/account/profile/memberProfileActions'
import { PageSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { ReceiptForm } from './ReceiptForm'
import type { CarparkOrigin } from './receiptFormParams'
import { receiptReports } from './receiptReports'
import { mallList, receiptUploadActions as actions } from './receiptUploadActions'
import type { Opening } from './useOpening'

type UploadReceiptProps = CarparkOrigin & {
  /** Returns to the page that has opened this screen. */
  leftNavButtonCallback: () => void
  /** Shows another tab of the screen; 1 is the status of the receipts. */
  receiptPageHandler: (tab: number) => void
}

export function UploadReceipt({
  leftNavButtonCallback,
  receiptPageHandler,
  ...origin
}: UploadReceiptProps) {
  const navigation = useNavigation<ScreenProps<'Receipt'>['navigation']>()
  const dispatch = useAppDispatch()
  const profile = useAppSelector(state => state.memberProfile)
  const memberId = useLastLoaded(profile.memberProfile?.content?.memberId, profile.isLoading)
  const [form, setForm] = useState<{ number: number; opening: Opening } | null>(null)
  // Kept here, because a form in another tab may load the malls again, which must not affect this one.
  const [malls, setMalls] = useState<'loading' | 'loaded' | 'lost'>('loading')

  function openForm(opening: Opening) {
    dispatch(actions.receiptImageUploadInit())
    dispatch(actions.uploadReceiptSpendingInit())
    setForm({ number: (form?.number ?? 0) + 1, opening })
  }

  async function openFormWithNewMalls(opening: Opening) {
    setMalls('loading')
    const loading = answered(dispatch(actions.getMallAndShopInitList()))
    openForm(opening)
    setMalls(mallList.failed.match(await loading) ? 'lost' : 'loaded')
  }

  function begin(loginToken: string | null) {
    if (loginToken) {
      requestMissingProfile(loginToken)
      return void openFormWithNewMalls('guideline')
    }
    const afterLogin = {
      isPopUpFromUploadReceiptPage: true,
      nextRouteToReplace: 'Receipt',
    } as const
    navigation.replace('Login', afterLogin)
  }

  const open = useEffectEvent(async () => {
    receiptReports.open()
    begin(await findLogin())
  })
  useEffect(() => {
    // A link may have opened another page over this one.
    void whenInFront(navigation).then(() => open())
  }, [navigation])

  if (form && ((!memberId && !profile.isLoading) || malls === 'lost')) {
    const text = getRefusalText(profile.error)
    return <TryAgain text={text} onRetry={() => void findLogin().then(begin)} />
  }
  if (!form || !memberId || malls === 'loading') return <PageSpinner />
  return (
    <ReceiptForm
      // The key starts a new form for another member, without the data of the last one.
      key={`${memberId} ${form.number}`}
      opening={form.opening}
      origin={origin}
      onLeave={leftNavButtonCallback}
      onShowTab={receiptPageHandler}
      onRestart={() => void openFormWithNewMalls('question')}
      onClear={() => openForm(null)}
    />
  )
}
