import { StyleSheet, View } from 'react-native'
import type { RegisteredCard } from '@/features/cards/gateway/registeredCard'
import { Icon } from '@/ui/display/Icon'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { colors } from '@/ui/theme'
import { describeCard, WalletCardInfo } from './WalletCardInfo'

type TickedCard = RegisteredCard & { greenTick?: boolean }

type WalletCardListProps = {
  data?: readonly TickedCard[] | null
  onCardItemPress: (card: TickedCard) => void
  /** Draws a line below the last card, too. */
  alwaysHasDivider?: boolean
  /** For choosing a card, which gets a tick; by default each card opens a page. */
  role?: 'radio'
}

export function WalletCardList({
  data,
  onCardItemPress,
  alwaysHasDivider = false,
  role,
}: WalletCardListProps) {
  if (!data?.length) return null
  return (
    <View role={role && 'radiogroup'}>
      {data.map((card, index) => (
        <Touchable
          key={card.cardId}
          role={role}
          aria-checked={role && Boolean(card.greenTick)}
          onPress={() => onCardItemPress(card)}
          style={styles.row}
          heldStyle={styles.held}
        >
          <View
            style={[styles.content, (alwaysHasDivider || index < data.length - 1) && styles.line]}
          >
            <WalletCardInfo {...describeCard(card)} />
            {card.greenTick && <Icon name="tick" size={22} color={colors.success} lineWidth={2} />}
          </View>
        </Touchable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...innerFocusRing, paddingHorizontal: 20 },
  held: { backgroundColor: colors.tint },
  content: {
    minHeight: 73,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 10,
  },
  line: { borderBottomWidth: 1, borderBottomColor: colors.line },
})
