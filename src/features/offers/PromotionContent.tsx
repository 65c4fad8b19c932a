import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { AppText } from '@/ui/display/AppText'
import { DetailPictures } from '@/ui/pictures/DetailPictures'
import { colors } from '@/ui/theme'

type PromotionContentProps = Omit<ComponentProps<typeof DetailPictures>, 'label'> & {
  title: string
  period?: { label: string; days: string }
  /** An HTML fragment. */
  description: string
}

export function PromotionContent({
  title,
  period,
  description,
  ...pictures
}: PromotionContentProps) {
  return (
    <>
      <DetailPictures {...pictures} label={title} />
      <View style={styles.texts}>
        <AppText look="itemHeading" role="heading">
          {title}
        </AppText>
        {period && (
          <>
            <View style={styles.line} />
            <AppText look="groupLabel">{period.label}</AppText>
            <AppText look="body">{period.days}</AppText>
          </>
        )}
        <View style={styles.line} />
        <HtmlContentView content={description} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  texts: { padding: 16, paddingBottom: 44 },
  line: { height: 1, marginVertical: 20, backgroundColor: colors.line },
})
