import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { useTopInset } from '@/ui/display/insets'
import { FormFoot } from '@/ui/fields/FormFoot'
import { useBackKey } from '@/ui/headers/useBackKey'
import { LoadingOverlay } from '@/ui/overlays/LoadingOverlay'
import { GoldenGround } from '@/ui/results/GoldenGround'
import { centredText, colors } from '@/ui/theme'

type ConfirmationPanelProps = {
  isLoading: boolean
  items: readonly { label: string; value: string }[]
  sectionHeaderLabel: string
  sectionBottomLabel: string
  onSubmit: () => void
}

export function ConfirmationPanel({
  isLoading,
  items,
  sectionHeaderLabel,
  sectionBottomLabel,
  onSubmit,
}: ConfirmationPanelProps) {
  const navigation = useNavigation()
  useBackKey(navigation.goBack)
  const top = useTopInset()
  return (
    <View style={styles.page}>
      <GoldenGround />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 44 }]}>
        {sectionHeaderLabel !== '' && (
          <AppText look="itemHeading" role="heading" style={styles.centred}>
            {sectionHeaderLabel}
          </AppText>
        )}
        <View style={styles.items}>
          {items.map(({ label, value }, place) => (
            <View key={label} style={[styles.item, place > 0 && styles.divided]}>
              <AppText look="note" style={styles.label}>
                {label}
              </AppText>
              <AppText look="itemHeading" style={styles.centred}>
                {value}
              </AppText>
            </View>
          ))}
        </View>
      </ScrollView>
      <FormFoot note={sectionBottomLabel} onCancel={navigation.goBack} onConfirm={onSubmit} />
      <LoadingOverlay isVisible={isLoading} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.gold },
  content: { flexGrow: 1, gap: 24, paddingHorizontal: 24, paddingBottom: 24 },
  centred: centredText,
  items: { flexGrow: 1, justifyContent: 'center' },
  item: { gap: 4, paddingVertical: 24 },
  divided: { borderTopWidth: 1, borderTopColor: colors.surface },
  label: { ...centredText, fontSize: 15, lineHeight: 20, color: colors.brown },
})
