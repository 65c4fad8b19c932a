import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { withColon } from '@/core/language/colon'
import { i18n } from '@/core/language/i18n'
import { Button } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { BalanceStrip } from '@/ui/display/NoticeStrip'
import { FootCover } from '@/ui/display/useFootInset'
import { FormFoot } from '@/ui/fields/FormFoot'
import { outOfReach } from '@/ui/overlays/outOfReach'
import { PassingMessage } from '@/ui/overlays/PassingMessage'
import { colors } from '@/ui/theme'
import { KitPiece, KitSection } from './KitSection'
import { SampleTabBar } from './TabBarSection'

export function FootSection() {
  const [isMessageShown, setIsMessageShown] = useState(false)
  const message = isMessageShown ? i18n.t('txt_article_thank_you') : ''
  return (
    <KitSection title="Foot of a page" note="ScreenContainer foot={…}">
      <KitPiece name="FootBar" note="the screen's one button" isFramed>
        <FootBar>
          <Button label={i18n.t('txt_submit')} />
        </FootBar>
      </KitPiece>
      <KitPiece name="FormFoot" note="Confirm may have to wait" style={styles.feet}>
        <FormFoot hasReset />
        <FormFoot isConfirmDisabled />
      </KitPiece>
      <FootCover value="tabBar">
        <KitPiece name="BalanceStrip" note="isAtFoot, above the tab bar" isFramed>
          <View style={styles.page} />
          <BalanceStrip
            caption={withColon(i18n.t('txt_your_current_balance'))}
            points={12480}
            unit={i18n.t('txt_pts')}
            isAtFoot
          />
          <StillTabBar />
        </KitPiece>
        <KitPiece name="PassingMessage" note="done, in passing: 3 seconds" isFramed>
          <View style={[styles.page, styles.tallPage]}>
            <Button
              label={i18n.t('txt_save')}
              kind="outline"
              isInRow
              onPress={() => setIsMessageShown(true)}
            />
          </View>
          <PassingMessage text={message} onGone={() => setIsMessageShown(false)} />
          <StillTabBar />
        </KitPiece>
      </FootCover>
    </KitSection>
  )
}

const StillTabBar = () => (
  <View style={StyleSheet.absoluteFill} {...outOfReach()}>
    <SampleTabBar />
  </View>
)

const styles = StyleSheet.create({
  feet: { gap: 10 },
  page: { height: 70, padding: 16, backgroundColor: colors.ground },
  tallPage: { height: 230 },
})
