import { StyleSheet } from 'react-native'
import { controlLabel } from '@/ui/controlLabels'
import { Icon } from '@/ui/display/Icon'
import { Touchable } from '@/ui/display/Touchable'
import { colors, radii } from '@/ui/theme'

type ExplainButtonProps = {
  /** The label of the field that is explained. */
  field: string
  onPress: () => void
}

export const ExplainButton = ({ field, onPress }: ExplainButtonProps) => (
  <Touchable label={`${field}, ${controlLabel('help')}`} onPress={onPress} style={styles.button}>
    <Icon name="info" size={20} color={colors.goldText} />
  </Touchable>
)

const styles = StyleSheet.create({
  button: { marginLeft: 4, padding: 2, borderRadius: radii.round },
})
