import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { openLink } from '@/core/links/openLink'
import type { ScreenProps } from '@/core/navigation'
import { isAppLink } from '@/platform/appLink'
import { SinglePage } from '@/ui/browser/SinglePage'
import { AppText } from '@/ui/display/AppText'
import { Button } from '@/ui/display/Button'
import { useFootInset } from '@/ui/display/useFootInset'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import type { InboxNotification } from './inboxNotification'

export function NotificationDetailHeader({ title }: { title: string }) {
  const navigation = useNavigation()
  return (
    <NavHeader
      titleView={<HeaderTitle title={title.toUpperCase()} />}
      onPressLeftNav={() => navigation.goBack()}
      hideRightButton
    />
  )
}

/** The web page of a message, or otherwise its text and a button for its link. */
export function NotificationDetailContent({ notification }: { notification: InboxNotification }) {
  const navigation = useNavigation<ScreenProps<'Inbox'>['navigation']>()
  const footInset = useFootInset()
  const { title, content, webViewLink, deeplinkUrl } = notification
  if (webViewLink) return <SinglePage label={title} address={webViewLink} />

  function viewMore(link: string) {
    if (isAppLink(link)) void openLink(link)
    else navigation.navigate('Browser', { title: '', webUrl: link })
  }

  return (
    <ScrollView contentContainerStyle={[styles.text, { paddingBottom: footInset + 24 }]}>
      <AppText look="itemHeading" role="heading">
        {title}
      </AppText>
      {content !== '' && <AppText look="body">{content}</AppText>}
      {deeplinkUrl && (
        <Button
          label={i18n.t('txt_view_more_btn_label')}
          onPress={() => viewMore(deeplinkUrl)}
          style={styles.button}
        />
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  text: { gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  button: { alignSelf: 'center', minWidth: 200, marginTop: 12 },
})
