import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { controlLabel } from '@/ui/controlLabels'
import { AppText } from '@/ui/display/AppText'
import { BookmarkButton } from '@/ui/display/BookmarkButton'
import { Button, IconButton, TextButton } from '@/ui/display/Button'
import { ShareButton } from '@/ui/display/ShareButton'
import { TextLink } from '@/ui/display/TextLink'
import { KitPiece, KitSection } from './KitSection'

export function ButtonsSection() {
  const [isBusy, setIsBusy] = useState(true)
  const [isBookmarked, setIsBookmarked] = useState(true)
  return (
    <KitSection title="Buttons" note="50 high, in rows 45">
      <KitPiece
        name="Button"
        note="at work, disabled, second choice, on gold, payment"
        style={styles.rows}
      >
        <Button label={i18n.t('txt_confirm')} onPress={() => setIsBusy(!isBusy)} />
        <View style={styles.row}>
          <Button label={i18n.t('txt_submit')} isBusy={isBusy} style={styles.cell} />
          <Button label={i18n.t('txt_redeem')} isDisabled style={styles.cell} />
        </View>
        <View style={styles.row}>
          <Button label={i18n.t('txt_try_again')} kind="outline" style={styles.cell} />
          <Button
            label={i18n.t('txt_online_payment_checkout_btn_label')}
            kind="dark"
            style={styles.cell}
          />
          <Button label={i18n.t('txt_parking_payment')} kind="payment" style={styles.cell} />
        </View>
        <Button label={i18n.t('txt_add_to_calendar')} icon="calendar" kind="outline" isInRow />
      </KitPiece>
      <KitPiece name="TextButton" style={styles.texts}>
        <TextButton label={i18n.t('txt_forgot_password_qns')} />
        <TextButton label={i18n.t('more_suggest')} icon="speech" />
      </KitPiece>
      <KitPiece name="TextLink">
        <AppText look="body">
          {i18n.t('txt_sso_tnc_desc1')}
          <TextLink>{i18n.t('txt_sso_tnc_btn')}</TextLink>
        </AppText>
      </KitPiece>
      <KitPiece name="IconButton, ShareButton, BookmarkButton" style={styles.row}>
        <IconButton icon="back" label={controlLabel('back')} />
        <IconButton icon="close" label={controlLabel('clear')} hasDisc />
        <ShareButton message={'Solane Place\nAfternoon Tea for Two\nhttps://example.com/reward'} />
        <BookmarkButton
          isBookmarked={isBookmarked}
          onPress={() => setIsBookmarked(!isBookmarked)}
          style={styles.bookmark}
        />
      </KitPiece>
    </KitSection>
  )
}

const styles = StyleSheet.create({
  rows: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  cell: { flex: 1 },
  texts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 28 },
  bookmark: { position: 'relative', right: 0, bottom: 0, width: 44, height: 44 },
})
