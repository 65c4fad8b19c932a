import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import type { ParamList } from '@/core/navigation'
import { trackClick } from '@/core/reports/tracking'
import { urls } from '@/core/requests/urls'
import { useAppSelector } from '@/core/state'
import { MY_EVENT_TAB_INDEX } from '@/features/events/myEvents/showMyEvents'
import { POINT_CASH_MY_GIFT_WALLET_TAB_INDEX } from '@/features/rewards/showMyRewards'
import { FeedbackSheet } from '@/features/settings/aboutUs/FeedbackSheet'
import { openMemberClub } from '@/features/settings/clubPages'
import { TextButton } from '@/ui/display/Button'
import { ListRow } from '@/ui/display/ListRow'
import { colors } from '@/ui/theme'

export function ZoneRows({ isGuest }: { isGuest: boolean }) {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const { zarvoJson } = useAppSelector(state => state.zarvoPointsConversion)
  const { selectedMall } = useAppSelector(state => state.details)
  const { vipLanguage } = useAppSelector(state => state.settings)
  const [isFeedbackOpen, setIsFeedbackOpen] = useState(false)

  const openPage = (title: TextKey, webUrl: string) =>
    navigation.navigate('Browser', { title: i18n.t(title), webUrl, scrollEnabled: true })

  /** `name` is the row's name in the reports. */
  const renderRow = (title: TextKey, name: string, open: () => void) => (
    <ListRow
      title={i18n.t(title)}
      onPress={() => {
        open()
        trackClick(`profile_${name}_click`, { 'action.event': `profile_${name}` })
      }}
    />
  )

  return (
    <>
      {!isGuest && (
        <>
          {renderRow('txt_my_rewards', 'myreward', () =>
            navigation.navigate('PointCashReward', {
              selectedIndex: POINT_CASH_MY_GIFT_WALLET_TAB_INDEX,
            }),
          )}
          {renderRow('txt_my_payment_wallet', 'mywallet', () =>
            navigation.navigate('MyPaymentWallet'),
          )}
          {renderRow('txt_event_tab_my_events', 'myevent', () =>
            navigation.navigate('EventMainScreen', { tabIndex: MY_EVENT_TAB_INDEX }),
          )}
          {renderRow('txt_club_quilo_program', 'quilo', () => void openMemberClub(zarvoJson))}
        </>
      )}
      {renderRow('more_suggest', 'feedback', () => setIsFeedbackOpen(true))}
      {isGuest ? (
        <ListRow
          title={i18n.t('txt_login_to_the_vantor')}
          onPress={() => navigation.navigate('Login')}
        />
      ) : (
        renderRow('more_logout', 'logout', () => navigation.navigate('ConfirmLogout'))
      )}

      <View style={styles.foot}>
        <TextButton
          label={i18n.t('txt_all_member_malls')}
          onPress={() =>
            openPage('txt_participating_malls', urls.getParticipatingMallsUrl(vipLanguage))
          }
        />
        <View style={styles.divider} />
        <TextButton
          label={i18n.t('txt_FAQ')}
          onPress={() => openPage('txt_FAQ', urls.getFaqUrl(vipLanguage))}
        />
      </View>
      <FeedbackSheet
        mallId={selectedMall}
        isOpen={isFeedbackOpen}
        onClose={() => setIsFeedbackOpen(false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    paddingTop: 20,
  },
  divider: { width: 1, height: 16, backgroundColor: colors.gold },
})
