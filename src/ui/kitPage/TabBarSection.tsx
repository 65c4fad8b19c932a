import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { TabBar } from '@/ui/floatingMenu/TabBar'
import { commonImages } from '@/ui/images'
import { colors } from '@/ui/theme'
import { KitPiece, KitSection } from './KitSection'

const tabs = [
  { key: 'txt_tab_home', on: commonImages.IMG_HOME_ON_TAB, off: commonImages.IMG_HOME_OFF_TAB },
  {
    key: 'txt_tab_rewards',
    on: commonImages.IMG_REWARD_ON_TAB,
    off: commonImages.IMG_REWARD_OFF_TAB,
  },
  {
    key: 'txt_bottom_me_tab',
    on: commonImages.IMG_MEMBER_ON_TAB,
    off: commonImages.IMG_MEMBER_OFF_TAB,
  },
] as const

export function TabBarSection() {
  return (
    <KitSection title="Tab bar">
      <KitPiece
        name="TabBar"
        note="its disc opens the MemberMenu, a FloatingActionMenu"
        isFramed
        style={{ height: 140, backgroundColor: colors.ground }}
      >
        <SampleTabBar />
      </KitPiece>
    </KitSection>
  )
}

export function SampleTabBar() {
  const [focused, setFocused] = useState<string>('txt_tab_home')
  return (
    <TabBar
      tabs={tabs.map(({ key, on, off }) => ({
        key,
        label: i18n.t(key),
        icon: key === focused ? on : off,
        isFocused: key === focused,
        onPress: () => setFocused(key),
      }))}
    />
  )
}
