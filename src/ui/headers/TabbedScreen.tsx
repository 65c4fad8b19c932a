import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { TabBoundary } from '@/ui/ScreenBoundary'
import { colors } from '@/ui/theme'
import { MyOrdersButton } from './MyOrdersButton'
import { ScreenContainer } from './SafeArea'
import { ScrollableSegmentHeader, SegmentHeader } from './SegmentHeader'
import { useBackKey } from './useBackKey'

type ScreenTab = { title: string; content: ReactNode; badge?: number }

type TabbedScreenProps = {
  tabs: ScreenTab[]
  selectedIndex: number
  onSelectedIndexChange?: (index: number) => void
  /** Shown above the tabs. */
  customMallPicker?: ReactNode
  scrollHeader?: boolean
  hideLeftButton?: boolean
  showMyRecordBtn?: boolean
  gotoMyOrderPage?: () => void
  imgMyOrderBtn?: ImageSourcePropType
}

/** A screen with tabs. The screen that uses it keeps the selected index. */
export function TabbedScreen({
  tabs,
  selectedIndex,
  onSelectedIndexChange,
  customMallPicker,
  scrollHeader = false,
  hideLeftButton,
  showMyRecordBtn = false,
  gotoMyOrderPage,
  imgMyOrderBtn,
}: TabbedScreenProps) {
  const navigation = useNavigation()
  const goBack = () => navigation.goBack()
  useBackKey(goBack)

  const headerInputs = {
    values: tabs.map(tab => tab.title),
    selectedIndex,
    onChange: onSelectedIndexChange,
    hideLeftButton,
    onPressLeftNav: goBack,
  }
  return (
    <ScreenContainer>
      {customMallPicker}
      {scrollHeader ? (
        <ScrollableSegmentHeader {...headerInputs} />
      ) : (
        <SegmentHeader
          {...headerInputs}
          badges={tabs.map(tab => tab.badge)}
          // Narrow, because four tabs need the room on small phones.
          customWidth={50}
          hideCorner={hideLeftButton || customMallPicker !== undefined}
        />
      )}
      {/* The key keeps two tabs with the same component from sharing their state. */}
      <View key={selectedIndex} style={styles.content}>
        <TabBoundary>{tabs[selectedIndex]?.content}</TabBoundary>
      </View>
      {showMyRecordBtn && gotoMyOrderPage && (
        <MyOrdersButton picture={imgMyOrderBtn} onPress={gotoMyOrderPage} />
      )}
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({
  content: { flex: 1, backgroundColor: colors.surface },
})
