import { StyleSheet, View } from 'react-native'
import { getFormattedDate } from '@/core/values/dates'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { fieldStyles } from './TextField'

type DateFaceProps = { date: Date; isInUse?: boolean }

export const DateFace = ({ date, isInUse = false }: DateFaceProps) => (
  <View style={[fieldStyles.box, isInUse && fieldStyles.focused]}>
    <AppText look="field" style={styles.text}>
      {getFormattedDate(date)}
    </AppText>
    <Icon name="calendar" size={20} />
  </View>
)

const styles = StyleSheet.create({ text: { flex: 1 } })
