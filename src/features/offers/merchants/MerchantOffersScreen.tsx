import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import type { ScreenProps } from '@/core/navigation'
import { TabbedScreen } from '@/ui/headers/TabbedScreen'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'
import { BookmarkedMerchantOfferList } from './BookmarkedMerchantOfferList'
import { MerchantOfferList } from './MerchantOfferList'

declare module '@/core/navigation' {
  interface RouteParams {
    MerchantOffer: undefined
  }
}

const OFFERS = 0

export function MerchantOffersScreen({ navigation }: ScreenProps<'MerchantOffer'>) {
  const [selectedIndex, setSelectedIndex] = useState(OFFERS)
  return (
    <TabbedScreen
      tabs={[
        { title: i18n.t('txt_merchant_offer_lower'), content: <MerchantOfferList /> },
        {
          title: i18n.t('txt_bookmark'),
          content: <BookmarkedMerchantOfferList onExplore={() => setSelectedIndex(OFFERS)} />,
        },
      ]}
      selectedIndex={selectedIndex}
      onSelectedIndexChange={setSelectedIndex}
      customMallPicker={<MallPickerHeader onPressLeftNav={() => navigation.goBack()} canRefresh />}
      hideLeftButton
    />
  )
}
