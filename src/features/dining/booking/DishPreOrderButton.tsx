import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { AppText } from '@/ui/display/AppText'
import { Touchable } from '@/ui/display/Touchable'
import { centredText, colors, radii } from '@/ui/theme'

export const DishPreOrderButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable onPress={onPress} style={styles.button} heldStyle={styles.held}>
    <AppText look="caption" style={styles.words}>
      {i18n.t('txt_dining_select_your_favorite')}
    </AppText>
    <AppText look="button" style={styles.words}>
      {i18n.t('txt_dining_dishes_pre_order')}
    </AppText>
  </Touchable>
)

const styles = StyleSheet.create({
  button: {
    minHeight: 60,
    justifyContent: 'center',
    padding: 8,
    borderWidth: 1.5,
    borderColor: colors.gold,
    borderRadius: radii.picture,
    backgroundColor: colors.surface,
  },
  held: { backgroundColor: colors.tint },
  words: { ...centredText, color: colors.goldText },
})
