import { StyleSheet, type ImageSourcePropType } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { commonImages } from '@/ui/images'
import { Picture } from '@/ui/pictures/Picture'

type HeaderTitleProps = { isImage?: boolean; image?: ImageSourcePropType; title?: string }

/** The centre of a header: a text, or the app's logo on the home page. */
export function HeaderTitle({
  isImage = false,
  image = commonImages.IMG_APP_LOGO,
  title = '',
}: HeaderTitleProps) {
  if (isImage) {
    return <Picture source={image} resizeMode="contain" style={styles.logo} alt="The Vantor" />
  }
  // The spaces keep a long title away from the buttons beside it.
  return (
    <AppText look="barTitle" role="heading" numberOfLines={2} style={styles.title}>
      {` ${title} `}
    </AppText>
  )
}

const styles = StyleSheet.create({
  logo: { height: 25, width: 142 },
  title: { textAlign: 'center' },
})
