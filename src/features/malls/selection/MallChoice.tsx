import { type ReactNode, useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Mall } from '@/core/database/records'
import { networkDialog } from '@/core/requests/networkAlerts'
import type { FailureReply } from '@/core/requests/requestFailure'
import { useAppSelector } from '@/core/state'
import { useMallList } from '@/features/malls/records/useMallList'
import { useTopInset } from '@/ui/display/insets'
import { PageSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { SafeArea } from '@/ui/headers/SafeArea'
import { DaylightFade, DaylightGround } from './DaylightGround'
import { MallSections } from './MallSections'

type MallChoiceProps = {
  favorites: readonly Mall[]
  onToggle: (mall: Mall) => void
  fetchParticipatedMalls?: boolean
  /** Scrolls above the malls. */
  children: ReactNode
  foot: ReactNode
}

export function MallChoice({
  favorites,
  onToggle,
  fetchParticipatedMalls,
  children,
  foot,
}: MallChoiceProps) {
  const top = useTopInset()
  const { malls, isLoading, loadMissing } = useMallList(fetchParticipatedMalls)
  const failure = useAppSelector(state => state.allMallList.error as Partial<FailureReply> | null)
  const status = failure?.status
  const hasMalls = malls.length > 0
  useEffect(() => {
    if (!isLoading && (status || !hasMalls)) networkDialog(status?.toString())
  }, [isLoading, status, hasMalls])

  function renderContent() {
    if (isLoading) return <PageSpinner />
    if (!hasMalls) return <TryAgain onRetry={() => void loadMissing()} />
    return (
      <>
        <ScrollView
          contentContainerStyle={[styles.malls, { paddingTop: top }]}
          // A new favourite is added above; without this, the malls would move away under the finger.
          maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
        >
          {children}
          <MallSections malls={malls} favorites={favorites} onToggle={onToggle} />
        </ScrollView>
        {top > 0 && <DaylightFade height={top + 8} />}
        {foot}
      </>
    )
  }

  return (
    <View style={styles.screen}>
      <DaylightGround />
      <SafeArea edges={['left', 'right']} style={styles.screen}>
        {renderContent()}
      </SafeArea>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  malls: { paddingBottom: 24 },
})
