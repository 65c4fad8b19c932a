import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { TabbedScreen } from '@/ui/headers/TabbedScreen'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'
import { BookmarkedOffersTab } from './BookmarkedOffersTab'
import { OffersTab } from './OffersTab'

declare module '@/core/navigation' {
  interface RouteParams {
    Offers: undefined
  }
}

const [OFFERS, BOOKMARKS] = [0, 1]

export function OffersScreen({ navigation }: ScreenProps<'Offers'>) {
  const [selectedIndex, setSelectedIndex] = useState(OFFERS)
  return (
    <TabbedScreen
      tabs={[
        { title: i18n.t('txt_offer'), content: <OffersTab /> },
        {
          title: i18n.t('txt_bookmark'),
          content: <BookmarkedOffersTab onExplore={() => setSelectedIndex(OFFERS)} />,
        },
      ]}
      selectedIndex={selectedIndex}
      onSelectedIndexChange={setSelectedIndex}
      customMallPicker={
        <MallPickerHeader
          onPressLeftNav={() => navigation.goBack()}
          hiddenSelect={selectedIndex === BOOKMARKS}
          canRefresh
        />
      }
      hideLeftButton
    />
  )
}
