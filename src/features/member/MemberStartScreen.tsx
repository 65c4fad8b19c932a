import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { redirectToHomePage } from '@/core/homePage'
import { i18n } from '@/core/i18n'
import type { MemberProfile } from '@/core/memberReplies'
import type { ScreenProps } from '@/core/navigation'
import { getUserLogin } from '@/core/session'
import { store, useAppDispatch, useAppSelector } from '@/core/state'
import { actionCreators } from '@/features/account/memberProfileActions'
import { useDialogs } from '@/ui/dialogs/dialogs'
import { AppText } from '@/ui/display/AppText'
import { Button, TextButton } from '@/ui/display/Button'
import { EmptyActionView } from '@/ui/display/EmptyView'
import { ListSpinner } from '@/ui/display/Spinner'
import { useTabBarHeight } from '@/ui/floatingMenu/TabBar'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { rewardImages } from '@/ui/images'
import { logOut } from './logOut'
import { getMemberName } from './memberName'

declare module '@/core/navigation' {
  interface RouteParams {
    More: undefined
  }
}

/** The member's own tab: who is logged in, or the way to the login. */
export function MemberStartScreen({ navigation }: ScreenProps<'More'>) {
  const dispatch = useAppDispatch()
  const tabBarHeight = useTabBarHeight()
  const { memberProfile, isLoading, error } = useAppSelector(state => state.memberProfile)
  /** Undefined until storage has answered. */
  const [token, setToken] = useState<string | null>()

  const load = useCallback(async () => {
    const login = await getUserLogin().catch(() => null)
    setToken(login)
    const held = store.getState().memberProfile
    if (login && !held.memberProfile && !held.isLoading) {
      dispatch(actionCreators.getMemberProfile(login))
    }
  }, [dispatch])
  useFocusEffect(useCallback(() => void load(), [load]))

  const logIn = () => navigation.navigate('Login', { nextRouteToReplace: 'More' })
  const editMalls = () =>
    navigation.navigate('Welcome', { reSelection: true, routeToNextScreen: 'More' })

  function renderContent() {
    if (memberProfile) return <Member profile={memberProfile.content} navigation={navigation} />
    if (token === undefined || isLoading) return <ListSpinner />
    if (token && error) {
      return (
        <EmptyActionView
          title={i18n.t('txt_network_timeout_pop_up_message')}
          actionText={i18n.t('txt_try_again')}
          onAction={() => void load()}
        />
      )
    }
    return (
      <EmptyActionView
        icon={rewardImages.IMG_REWARD_ICON}
        title={i18n.t('txt_inbox_please_login')}
        actionText={i18n.t('txt_login_now')}
        onAction={logIn}
      />
    )
  }

  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={i18n.t('txt_member_zone')} />}
        hideLeftButton
        hideRightButton
      />
      {renderContent()}
      <TextButton
        icon="star"
        label={i18n.t('appSettings_editMallPref')}
        onPress={editMalls}
        style={[styles.malls, { marginBottom: tabBarHeight }]}
      />
    </ScreenContainer>
  )
}

type MemberProps = { profile: MemberProfile; navigation: ScreenProps<'More'>['navigation'] }

function Member({ profile, navigation }: MemberProps) {
  const dialogs = useDialogs()

  const askToLogOut = async () => {
    const isSure = await dialogs.confirm(i18n.t('txt_confirm_logout')).then(
      () => true,
      () => false,
    )
    if (!isSure) return
    await logOut()
    redirectToHomePage(navigation)
  }

  return (
    <View style={styles.member}>
      <AppText look="body">{i18n.t('txt_hello')}</AppText>
      <AppText look="screenHeading" role="heading" style={styles.name}>
        {getMemberName(profile)}
      </AppText>
      <AppText look="body">{`${i18n.t('txt_memberId')}${profile.memberId}`}</AppText>
      <Button
        kind="outline"
        label={i18n.t('more_logout')}
        onPress={() => void askToLogOut()}
        style={styles.logout}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  member: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  name: { marginVertical: 4, textAlign: 'center' },
  logout: { alignSelf: 'stretch', marginTop: 24 },
  malls: { alignSelf: 'center' },
})
