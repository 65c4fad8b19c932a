import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'
import { i18n, type TextKey } from '@/core/language/i18n'
import { kitPictures } from '@/ui/pictures/kitPictures'
import { centredText, colors } from '@/ui/theme'
import { AppText } from './AppText'
import { Button } from './Button'
import type { IconName } from './iconPaths'
import { DISC_SIZE, TintDisc } from './TintDisc'

/** An icon is drawn on the disc that all empty views share. */
export type EmptyPicture = IconName | ImageSourcePropType

function Picture({ of }: { of: EmptyPicture }) {
  return (
    <View style={styles.picture}>
      {typeof of === 'string' ? (
        <TintDisc icon={of} />
      ) : (
        <Image source={of} style={{ width: DISC_SIZE, height: DISC_SIZE }} />
      )}
    </View>
  )
}

/** Breaks the text into lines of similar length. A Chinese line has room for a whole sentence. */
function Message({ text }: { text: string }) {
  const maxWidth = i18n.locale === 'en' ? 290 : 330
  return (
    <AppText look="body" style={[styles.text, { maxWidth }]}>
      {text}
    </AppText>
  )
}

type EmptyViewProps = { image?: EmptyPicture; text: string }

export function EmptyView({ image, text }: EmptyViewProps) {
  return (
    <View style={styles.view}>
      {image && <Picture of={image} />}
      <Message text={text} />
    </View>
  )
}

type EmptyActionViewProps = {
  icon?: EmptyPicture
  boldTitle?: string
  title: string
  actionText: string
  onAction?: () => void
}

/** An empty list or a page for members, with a button for the next step. */
export function EmptyActionView({
  icon,
  boldTitle = '',
  title,
  actionText,
  onAction,
}: EmptyActionViewProps) {
  return (
    <View style={styles.view}>
      {icon && <Picture of={icon} />}
      {boldTitle !== '' && (
        <AppText look="groupLabel" role="heading" style={styles.boldTitle}>
          {boldTitle}
        </AppText>
      )}
      <Message text={title} />
      <Button label={actionText} onPress={onAction} style={styles.button} />
    </View>
  )
}

type EmptyBookmarkViewProps = { boldTitle?: TextKey; title?: TextKey; onExplore?: () => void }

export function EmptyBookmarkView({
  boldTitle,
  title = 'txt_no_bookmark_msg',
  onExplore,
}: EmptyBookmarkViewProps) {
  return (
    <EmptyActionView
      icon={kitPictures.bookmark}
      boldTitle={boldTitle && i18n.t(boldTitle)}
      title={i18n.t(title)}
      actionText={i18n.t('txt_explore_now')}
      onAction={onExplore}
    />
  )
}

const styles = StyleSheet.create({
  view: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  picture: { marginBottom: 14 },
  boldTitle: { paddingHorizontal: 24, marginBottom: 4, textAlign: 'center', color: colors.brown },
  text: { ...centredText, paddingHorizontal: 8 },
  button: { width: '90%', maxWidth: 420, marginTop: 18 },
})
