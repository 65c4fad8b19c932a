import { useFocusEffect } from '@react-navigation/native'
import type { ComponentType } from 'react'
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '@/core/language/i18n'
import { useScreenWidth } from '@/core/screen'
import { widenPage } from '@/platform/developerPage'
import { AppText } from '@/ui/display/AppText'
import { ButtonTabs } from '@/ui/display/Tabs'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import { BrowserSection } from './BrowserSection'
import { ButtonsSection } from './ButtonsSection'
import { CardsSection } from './CardsSection'
import { CodesSection } from './CodesSection'
import { ColoursSection } from './ColoursSection'
import { DialogsSection } from './DialogsSection'
import { EmptySection } from './EmptySection'
import { FieldsSection } from './FieldsSection'
import { FilterSection } from './FilterSection'
import { FootSection } from './FootSection'
import { HeadersSection } from './HeadersSection'
import { ListsSection } from './ListsSection'
import { LoadedListSection } from './LoadedListSection'
import { MallPickerSection } from './MallPickerSection'
import { NoticesSection } from './NoticesSection'
import { PicturesSection } from './PicturesSection'
import { ResultsSection } from './ResultsSection'
import { ScreensSection } from './ScreensSection'
import { SheetSection } from './SheetSection'
import { TabBarSection } from './TabBarSection'
import { TabsSection } from './TabsSection'
import { IconsSection, TypeSection } from './TypeSection'

declare module '@/core/navigation' {
  interface RouteParams {
    Kit: undefined
  }
}

/** A wide window shows three columns; on a phone they follow each other. */
const columns: ComponentType[][] = [
  [
    ColoursSection,
    HeadersSection,
    MallPickerSection,
    TabsSection,
    TabBarSection,
    FootSection,
    TypeSection,
    BrowserSection,
  ],
  [
    ButtonsSection,
    FieldsSection,
    ListsSection,
    LoadedListSection,
    NoticesSection,
    ScreensSection,
    SheetSection,
    IconsSection,
  ],
  [
    CardsSection,
    CodesSection,
    PicturesSection,
    DialogsSection,
    FilterSection,
    EmptySection,
    ResultsSection,
  ],
]

const MARGIN = 16

const languages = ['en', 'tc', 'sc'] as const

/** All components of the kit in their states, to look at, to try and to learn from. */
export function KitPage() {
  useFocusEffect(widenPage)
  const { width } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const isWide = width >= 1280
  const column = { width: useScreenWidth() - 2 * MARGIN }
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={{ paddingTop: top + 16, paddingBottom: bottom + 44 }}
    >
      <View style={[styles.head, isWide && styles.wideHead]}>
        <View style={styles.title}>
          <Image source={commonImages.IMG_CLICKABLE_THE_VANTOR_LOGO} style={styles.logo} />
          <AppText look="itemHeading" role="heading">
            Pieces and their states
          </AppText>
        </View>
        <ButtonTabs
          buttons={[{ title: 'English' }, { title: '繁體中文' }, { title: '简体中文' }]}
          selectedIndex={languages.indexOf(i18n.locale)}
          onPress={index => (i18n.locale = languages[index] ?? 'en')}
        />
      </View>
      <View style={[styles.columns, isWide && styles.sideBySide]}>
        {columns.map((sections, index) => (
          <View key={index} style={[styles.column, column]}>
            {sections.map(Section => (
              <Section key={Section.name} />
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  head: { gap: 10, paddingHorizontal: MARGIN, paddingBottom: 28 },
  wideHead: {
    width: 1254,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
    marginBottom: 32,
    paddingHorizontal: 0,
    paddingBottom: 16,
    borderBottomWidth: 2,
    borderBottomColor: colors.line,
  },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  logo: { width: 36, height: 36 },
  columns: { gap: 36, alignItems: 'center' },
  sideBySide: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center', gap: 30 },
  column: { gap: 36 },
})
