import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { PictureRow } from '@/ui/cards/PictureRow'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { LiveRegion } from '@/ui/display/LiveRegion'
import { colors, evenLines } from '@/ui/theme'
import type { Bought } from './bought'

const lines = {
  reward: ['txt_bought_reward', 'txt_bought_reward_earlier'],
  event: ['txt_bought_event', 'txt_bought_event_earlier'],
} as const

type BoughtPanelProps = { bought: Bought; kind: keyof typeof lines }

/** Says above a list of purchases what has just been bought, even if the list can't be loaded. */
export function BoughtPanel({ bought, kind }: BoughtPanelProps) {
  const { name, picture, isEarlier } = bought
  const line = i18n.t(lines[kind][isEarlier ? 1 : 0])
  return (
    <LiveRegion role="alert" text={`${name}. ${line}`} style={styles.panel}>
      <PictureRow size={80} picture={picture} title={name}>
        <View style={styles.line}>
          <View style={styles.sign}>
            <Icon name="tick" size={18} color={colors.success} lineWidth={2} />
          </View>
          <AppText look="body" style={styles.text}>
            {line}
          </AppText>
        </View>
      </PictureRow>
    </LiveRegion>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: colors.tint },
  line: { flexDirection: 'row', gap: 6 },
  // Centres the icon on the first line.
  sign: { marginTop: 2 },
  text: { ...evenLines, flex: 1, color: colors.success },
})
