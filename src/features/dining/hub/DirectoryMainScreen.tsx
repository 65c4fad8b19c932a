import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { TabbedScreen } from '@/ui/headers/TabbedScreen'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'
import { DirectoryBookmarksTab, DiningDirectoryTab, ShoppingDirectoryTab } from './directoryTabs'

declare module '@/core/navigation' {
  interface RouteParams {
    /** 0 shows the restaurants first, 1 the shops, 2 the bookmarks. */
    DirectoryMainScreen: { tabIndex?: number } | undefined
  }
}

const [DINING, BOOKMARKS] = [0, 2]

export function DirectoryMainScreen({
  navigation,
  route: { params },
}: ScreenProps<'DirectoryMainScreen'>) {
  const [selectedIndex, setSelectedIndex] = useState(params?.tabIndex ?? DINING)
  return (
    <TabbedScreen
      tabs={[
        { title: i18n.t('txt_directory_tab_dining'), content: <DiningDirectoryTab /> },
        { title: i18n.t('txt_directory_tab_shopping'), content: <ShoppingDirectoryTab /> },
        {
          title: i18n.t('txt_directory_tab_bookmarks'),
          content: <DirectoryBookmarksTab onExplore={() => setSelectedIndex(DINING)} />,
        },
      ]}
      selectedIndex={selectedIndex}
      onSelectedIndexChange={setSelectedIndex}
      customMallPicker={
        <MallPickerHeader
          onPressLeftNav={() => navigation.goBack()}
          hiddenSelect={selectedIndex === BOOKMARKS}
        />
      }
      hideLeftButton
    />
  )
}
