import { useState } from 'react'
import { i18n } from '@/core/language/i18n'
import { ButtonTabs, WordTabs } from '@/ui/display/Tabs'
import { ScrollableSegmentHeader, SegmentHeader } from '@/ui/headers/SegmentHeader'
import { KitPiece, KitSection } from './KitSection'

export function TabsSection() {
  const [tab, setTab] = useState(1)
  const [filter, setFilter] = useState(1)
  const [region, setRegion] = useState(0)
  const [section, setSection] = useState(0)
  return (
    <KitSection title="Segmented tabs">
      <KitPiece name="SegmentHeader" note="with unread counts" isFramed>
        <SegmentHeader
          hideLeftButton
          values={[i18n.t('txt_inbox_tab_general'), i18n.t('txt_inbox_tab_the_vantor')]}
          badges={[2, 5]}
          selectedIndex={tab}
          onChange={setTab}
        />
      </KitPiece>
      <KitPiece name="ScrollableSegmentHeader" note="with a back button" isFramed>
        <ScrollableSegmentHeader
          values={[
            i18n.t('more_queue'),
            i18n.t('more_booking'),
            i18n.t('txt_tab_pickup'),
            i18n.t('txt_tab_my_records'),
            i18n.t('txt_bookmark'),
          ]}
          selectedIndex={3}
        />
      </KitPiece>
      <KitPiece name="ButtonTabs">
        <ButtonTabs
          buttons={[
            { title: i18n.t('txt_rewards_button') },
            { title: i18n.t('txt_reward_filter_recommended') },
            { title: i18n.t('txt_reward_filter_events') },
          ]}
          selectedIndex={filter}
          onPress={setFilter}
        />
      </KitPiece>
      <KitPiece name="WordTabs">
        <WordTabs
          labels={[
            i18n.t('txt_hongkong_island'),
            i18n.t('txt_kowloon'),
            i18n.t('txt_new_territories'),
          ]}
          selectedIndex={region}
          onChange={setRegion}
        />
      </KitPiece>
      <KitPiece name="WordTabs" note="large, over most of a page">
        <WordTabs
          isLarge
          labels={[i18n.t('txt_offer'), i18n.t('txt_shops'), i18n.t('more_events')]}
          selectedIndex={section}
          onChange={setSection}
        />
      </KitPiece>
    </KitSection>
  )
}
