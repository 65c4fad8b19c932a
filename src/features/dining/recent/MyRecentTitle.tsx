import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { colors, evenLines } from '@/ui/theme'
import type { RecentType } from './recentEntries'

const titles = {
  DINING_TICKET_NOW: 'txt_my_recent_tickets',
  DINING_BOOK_TABLE: 'txt_my_recent_bookings',
  DINING_DIRECTORY: 'txt_my_recent_dining',
  DIRECTORY_SHOPPING: 'txt_my_recent_shopping',
} as const satisfies Record<RecentType, string>

/** Leaves room for the longest word, even if a browser enlarges its text. */
const LONGEST_WORD = 88

export function MyRecentTitle({ diningType }: { diningType: RecentType }) {
  const width = Math.max(LONGEST_WORD, useScreenWidth() / 4)
  return (
    <View style={[styles.title, { width }]}>
      <AppText look="groupLabel" role="heading" style={styles.words}>
        {i18n.t(titles[diningType])}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  title: { flex: 1, justifyContent: 'center' },
  words: { ...evenLines, color: colors.brown },
})
