import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { DialogBox } from '@/ui/dialogs/DialogBox'
import type { DialogButton } from '@/ui/dialogs/dialogQueue'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { outOfReach } from '@/ui/overlays/outOfReach'
import { KitPiece, KitSection } from './KitSection'

export function DialogsSection() {
  const { alert, isConfirmed, options, optionsWithDarkTheme } = useDialogs()
  const [answer, setAnswer] = useState('')

  const queueWays = [
    'txt_dining_book_again',
    'txt_dining_view_ticket',
    'txt_dining_close_popup',
  ] as const
  const samples = {
    Alert: () => alert(i18n.t('err_open_link'), { title: i18n.t('txt_error') }).then(() => 'OK'),
    Confirm: () =>
      isConfirmed(i18n.t('txt_confirm_logout')).then(isSure => (isSure ? 'Yes' : 'No')),
    Options: () =>
      options({
        content: i18n.t('txt_dining_duplicate_ticket_notice'),
        buttons: queueWays.map(key => ({ label: i18n.t(key), name: key })),
      }).then(way => way.name),
    'Dark options': () =>
      optionsWithDarkTheme({
        content: i18n.t('txt_receipt_scan_shop_ticket'),
        buttons: [
          { label: i18n.t('txt_receipt_take_photo'), name: 'selected_Camera' },
          { label: i18n.t('txt_receipt_photo_gallery'), name: 'selected_Gallery' },
        ],
        closebuttons: [
          { label: '', name: 'selected_BackBtn' },
          { label: '', name: 'selected_CloseBtn' },
        ],
      }).then(way => way.name),
  }

  return (
    <KitSection title="Dialogs" note="width 80 %">
      <KitPiece name="DialogBox" isFramed>
        <DialogPicture
          height={180}
          title={i18n.t('txt_error')}
          content={i18n.t('err_open_link')}
          buttons={[{ label: i18n.t('txt_ok'), role: 'forward' }]}
        />
        <DialogPicture
          height={140}
          content={i18n.t('txt_confirm_logout')}
          buttons={[
            { label: i18n.t('txt_cancel'), role: 'back' },
            { label: i18n.t('txt_ok'), role: 'forward' },
          ]}
        />
        <DialogPicture
          height={300}
          content={i18n.t('txt_dining_duplicate_ticket_notice')}
          buttons={queueWays.map(key => ({ label: i18n.t(key), role: 'option' }))}
        />
      </KitPiece>
      <KitPiece name="useDialogs" note="asks, and answers with the choice" style={styles.samples}>
        {Object.entries(samples).map(([name, ask]) => (
          <Button
            key={name}
            label={name}
            kind="outline"
            isInRow
            onPress={() => void ask().then(setAnswer)}
            style={styles.sample}
          />
        ))}
      </KitPiece>
      <AppText look="caption" role="status">
        {answer === '' ? 'Nothing answered yet' : `Answered: ${answer}`}
      </AppText>
    </KitSection>
  )
}

type DialogPictureProps = {
  height: number
  title?: string
  content: string
  buttons: Pick<DialogButton, 'label' | 'role'>[]
}

/** A dialog that is only shown, without waiting for an answer. */
function DialogPicture({ height, title = '', content, buttons }: DialogPictureProps) {
  const dialog = {
    owner: {},
    title,
    content,
    inColumn: buttons.length > 2,
    buttons: buttons.map(button => ({ ...button, answer: () => undefined })),
  }
  return (
    <View style={{ height }} {...outOfReach()}>
      <DialogBox dialog={dialog} />
    </View>
  )
}

const styles = StyleSheet.create({
  samples: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  sample: { flexGrow: 1, minWidth: '45%' },
})
