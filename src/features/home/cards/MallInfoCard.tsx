import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { NavigationService } from '@/core/navigation'
import { useAppSelector } from '@/core/state'
import { getInfoByLanguageData } from '@/features/malls/records/jsonTexts'
import { AppText } from '@/ui/display/AppText'
import { Card } from '@/ui/display/Card'
import { Icon } from '@/ui/display/Icon'
import { RemotePicture } from '@/ui/pictures/RemotePicture'
import { colors, evenAddress, evenLines } from '@/ui/theme'

type MallInfoCardProps = {
  style?: StyleProp<ViewStyle>
  /** Called before the card opens the page of the mall. */
  onItemPress?: () => void
}

export function MallInfoCard({ style, onItemPress }: MallInfoCardProps) {
  const mall = useAppSelector(state => state.details.mallInfo)
  if (!mall) return null
  const open = () => {
    onItemPress?.()
    NavigationService.navigate('MallsInfo')
  }
  return (
    <Card onPress={open} style={[styles.card, style]}>
      <RemotePicture uri={mall.mallLogo1} resizeMode="contain" style={styles.logo} />
      <View style={styles.facts}>
        <Fact icon="place" text={getInfoByLanguageData(mall.loc_long)} numberOfLines={2} />
        <Fact icon="clock" text={getInfoByLanguageData(mall.open_hour)} />
      </View>
    </Card>
  )
}

type FactProps = { icon: 'place' | 'clock'; text: string; numberOfLines?: number }

function Fact({ icon, text, numberOfLines }: FactProps) {
  if (!text) return null
  const style = icon === 'place' ? evenAddress : evenLines
  return (
    <View style={styles.fact}>
      <View style={styles.sign}>
        <Icon name={icon} size={18} color={colors.quiet} />
      </View>
      <View style={styles.lines}>
        {/* Separate texts, as browsers only balance the lines of a text's first paragraph. */}
        {text.split('\n').map((line, index) => (
          <AppText key={index} look="body" numberOfLines={numberOfLines} style={style}>
            {line}
          </AppText>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, marginHorizontal: 16, padding: 16 },
  logo: { width: 80, height: 80, backgroundColor: 'transparent' },
  facts: { flex: 1, gap: 8 },
  fact: { flexDirection: 'row', gap: 8 },
  sign: { height: 22, justifyContent: 'center' },
  lines: { flex: 1 },
})
