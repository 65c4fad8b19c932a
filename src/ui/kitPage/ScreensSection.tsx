import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Button } from '@/ui/display/Button'
import { EmptyView } from '@/ui/display/EmptyView'
import { DetailPageFrame } from '@/ui/headers/DetailPageFrame'
import { FormScreenFrame } from '@/ui/headers/FormScreenFrame'
import { TabbedScreen } from '@/ui/headers/TabbedScreen'
import { TitledScreen } from '@/ui/headers/TitledScreen'
import { CoverWindow } from '@/ui/overlays/CoverWindow'
import { colors } from '@/ui/theme'
import { KitPiece, KitSection } from './KitSection'

/** The frames for whole screens; each opens over the page. */
export function ScreensSection() {
  return (
    <KitSection title="Screens" note="each in a ScreenContainer">
      <SampleScreen name="FormScreenFrame" note="a header, a form, and its foot">
        {close => (
          <FormScreenFrame
            title={i18n.t('txt_settings')}
            hideLeftButton={false}
            onBackButtonPress={close}
            onRightButtonPress={close}
          >
            <EmptyView image="pen" text={i18n.t('txt_empty_status_content')} />
          </FormScreenFrame>
        )}
      </SampleScreen>
      <SampleScreen name="DetailPageFrame" note="something registered, and its end">
        {close => (
          <DetailPageFrame
            title={i18n.t('txt_card_info_detail_title_page')}
            buttonText={i18n.t('txt_remove_card_button_label')}
            onBottomButtonPress={close}
          >
            <EmptyView image="card" text={i18n.t('txt_empty_status_content')} />
          </DetailPageFrame>
        )}
      </SampleScreen>
      <SampleScreen name="TitledScreen" note="a title and an arrow back">
        {close => (
          <TitledScreen title={i18n.t('more_movies')} onBack={close}>
            <EmptyView image="ticket" text={i18n.t('txt_empty_status_content')} />
          </TitledScreen>
        )}
      </SampleScreen>
      <SampleScreen name="TabbedScreen" note="keeps one tab at a time">
        {close => <SampleTabs onClose={close} />}
      </SampleScreen>
    </KitSection>
  )
}

function SampleTabs({ onClose }: { onClose: () => void }) {
  const [tab, setTab] = useState(0)
  const titles = [i18n.t('txt_offer'), i18n.t('txt_bookmark')]
  return (
    <TabbedScreen
      hideLeftButton
      selectedIndex={tab}
      onSelectedIndexChange={setTab}
      tabs={titles.map(title => ({
        title,
        content: (
          <View style={styles.tab}>
            <EmptyView text={title} />
            <Button label={i18n.t('txt_dining_close_popup')} kind="outline" onPress={onClose} />
          </View>
        ),
      }))}
    />
  )
}

type SampleScreenProps = {
  name: string
  note: string
  children: (close: () => void) => ReactNode
}

function SampleScreen({ name, note, children }: SampleScreenProps) {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <KitPiece name={name} note={note}>
      <Button label={`Open ${name}`} kind="outline" isInRow onPress={() => setIsOpen(true)} />
      {isOpen && (
        <CoverWindow label={name} onBack={close}>
          <View style={styles.screen}>{children(close)}</View>
        </CoverWindow>
      )}
    </KitPiece>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  tab: { flex: 1, padding: 16 },
})
