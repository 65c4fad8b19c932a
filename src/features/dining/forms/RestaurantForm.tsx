import { useNavigation } from '@react-navigation/native'
import type { ReactNode, Ref, RefObject } from 'react'
import { type ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { urls } from '@/core/requests/urls'
import { getMemberId } from '@/core/session/session'
import { Button } from '@/ui/display/Button'
import { FootBar } from '@/ui/display/FootBar'
import { ShareButton, type ShareTracker } from '@/ui/display/ShareButton'
import { FormScroll } from '@/ui/fields/FormScroll'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { LoadingOverlay, LoadingVeil } from '@/ui/overlays/LoadingOverlay'
import { colors } from '@/ui/theme'
import { DiningDBHelper } from '../records/diningDBHelper'
import { DiningHelpers } from '../texts/diningHelpers'
import type { FormShop } from './formShop'

type RestaurantFormProps = {
  title: string
  shop: FormShop
  /** These two report that the restaurant is shared. */
  routeName: 'TicketNowDetail' | 'BookTableDetail'
  trackShare: ShareTracker
  /** The restaurant is asked for what the guest has pressed. */
  isAsking: boolean
  /** Something that the guest waits for is still on its way. */
  isWaiting: boolean
  onSubmit: () => void
  /** What reaches from edge to edge, above the questions. */
  head: ReactNode
  /** The questions. */
  children: ReactNode
  /** Leads to an answer that is missing. */
  ref?: Ref<ScrollView>
}

/** Leads down to the terms, the last question. Their message comes with the next frame. */
export const scrollToTerms = (form: RefObject<ScrollView | null>) =>
  void requestAnimationFrame(() => form.current?.scrollToEnd())

/** The page on which a guest asks a restaurant for a place. */
export function RestaurantForm({
  title,
  shop,
  routeName,
  trackShare,
  isAsking,
  isWaiting,
  onSubmit,
  head,
  children,
  ref,
}: RestaurantFormProps) {
  const navigation = useNavigation()
  // While the page loads the way back is open.
  const isVeiled = isWaiting && !isAsking
  const message = [
    DiningDBHelper.getMallName(shop.mall_id),
    DiningHelpers.getItemValueByLanguage(shop.shop_name),
    `${urls.shareUrl}dining/${shop.mall_id}/${shop.id}`,
  ].join('\n')

  return (
    <ScreenContainer
      foot={
        <View>
          <FootBar>
            <Button label={i18n.t('txt_dining_submit')} onPress={onSubmit} />
          </FootBar>
          {isVeiled && <View style={[StyleSheet.absoluteFill, styles.footVeil]} />}
        </View>
      }
    >
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={() => navigation.goBack}
        customRightNavButton={
          <ShareButton
            routeName={routeName}
            shopId={shop.id}
            memberId={String(getMemberId())}
            message={message}
            logAdobeTrack={trackShare}
          />
        }
      />
      <View style={styles.ground}>
        <FormScroll ref={ref}>
          {head}
          <View style={styles.questions}>{children}</View>
        </FormScroll>
        <LoadingVeil isVisible={isVeiled} />
      </View>
      <LoadingOverlay isVisible={isAsking} />
    </ScreenContainer>
  )
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: colors.ground },
  footVeil: { backgroundColor: 'rgba(45, 41, 38, 0.5)' },
  questions: { gap: 20, paddingHorizontal: 16, paddingTop: 20, paddingBottom: 30 },
})
