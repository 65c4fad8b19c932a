import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { trackVisitClick } from '@/core/reports/visitTracking'
import { MallPickerHeader } from '@/ui/mallPicker/MallPickerHeader'

type HomeMallPickerProps = Pick<
  ComponentProps<typeof MallPickerHeader>,
  'hideNonParticipatingMallName' | 'isFromEmptyStateShowModal' | 'setIsFromEmptyStateShowStateValue'
>

const trackSheet = () =>
  void trackVisitClick('HOME_mall_picker', {
    'action.event': 'home_mall_picker_click',
    'content.siteSection': 'site_home',
  })

export const HomeMallPicker = (props: HomeMallPickerProps) => (
  // A heading for screen readers, as the page has no other title.
  <View role="heading">
    <MallPickerHeader {...props} customMenuTextKey="txt_want_to_go" onItemPress={trackSheet} />
  </View>
)
