import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HomeWhatsOnBanner } from '@/features/home/cards/HomeWhatsOnBanner'
import { QuickLinks } from '@/features/home/quickLinks/QuickLinks'
import { RealTimeBanners } from '@/features/home/realTime/RealTimeBanners'
import { Boundary } from '@/ui/Boundary'
import { colors } from '@/ui/theme'
import { HomeCover } from './head/HomeCover'
import { pageEnd } from './pageEnd'

type AllMallsPageProps = {
  bar: ReactNode
  mallPicker: ReactNode
  children: ReactNode
}

export function AllMallsPage({ bar, mallPicker, children }: AllMallsPageProps) {
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={pageEnd}>
        <HomeCover>{mallPicker}</HomeCover>
        <Boundary>
          <QuickLinks useScrollView />
        </Boundary>
        <Boundary>
          <RealTimeBanners />
        </Boundary>
        <Boundary>
          <HomeWhatsOnBanner />
        </Boundary>
        {children}
      </ScrollView>
      <Boundary>{bar}</Boundary>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } })
