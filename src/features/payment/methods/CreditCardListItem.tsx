import { StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import {
  checkIsDefaultCard,
  getCardIconByCard,
  isValidExpiryDate,
} from '@/features/payment/gateway/paymentUtils'
import type { RegisteredCard } from '@/features/payment/gateway/registeredCard'
import { AppText } from '@/ui/display/AppText'
import { Icon } from '@/ui/display/Icon'
import { innerFocusRing, Touchable } from '@/ui/display/Touchable'
import { Picture } from '@/ui/pictures/Picture'
import { colors, radii } from '@/ui/theme'

type CreditCardListItemProps = {
  card: RegisteredCard
  selectedCard?: RegisteredCard | null
  cardListItemOnClick?: (card: RegisteredCard) => void
  /** Without the line under it, a card stands in a frame of its own. */
  hideBottomDivider?: boolean
  /** For one of several cards to choose from; by itself it is a button. */
  role?: 'radio'
}

/** A card that the member has left with the gateway. */
export function CreditCardListItem({
  card,
  selectedCard,
  cardListItemOnClick,
  hideBottomDivider = false,
  role,
}: CreditCardListItemProps) {
  const isSelected = selectedCard?.cardId === card.cardId
  const frame = [styles.frame, isSelected && styles.selectedFrame]
  return (
    <Touchable
      role={role}
      aria-checked={role && isSelected}
      onPress={() => cardListItemOnClick?.(card)}
      style={[innerFocusRing, hideBottomDivider ? frame : styles.row]}
      heldStyle={styles.held}
    >
      <View style={[styles.content, !hideBottomDivider && styles.line]}>
        <CardIcon card={card} />
        <View style={styles.texts}>
          <AppText look="rowTitle" style={styles.number}>
            {`${i18n.t('txt_hidden_card_no')} ${card.cardSuffix}`}
          </AppText>
          <CardNotes card={card} />
        </View>
        {isSelected && <Icon name="tick" size={22} color={colors.success} lineWidth={2} />}
      </View>
    </Touchable>
  )
}

const cardNames = { 1: 'Visa', 2: 'Mastercard', 3: 'UnionPay' }

function CardIcon({ card }: { card: RegisteredCard }) {
  const icon = getCardIconByCard(card)
  return icon && <Picture source={icon} alt={cardNames[card.cardType]} />
}

/** Until when it can be charged, and whether it is the one that is charged by itself. */
function CardNotes({ card }: { card: RegisteredCard }) {
  const { expiryDate } = card
  const hasDate = Boolean(expiryDate) && expiryDate !== 'n/a'
  const isDefault = checkIsDefaultCard(card)
  if (!hasDate && !isDefault) return null
  const isExpired = !isValidExpiryDate(card)
  return (
    <View style={styles.notes}>
      {isExpired && <Icon name="problem" size={16} color={colors.error} />}
      {hasDate && (
        <AppText look="caption" style={isExpired && styles.expired}>
          {`${i18n.t('txt_card_expiry_date_caption')} `}
          <AppText look="caption" style={isExpired ? styles.expired : styles.date}>
            {formatExpiryDate(expiryDate)}
          </AppText>
        </AppText>
      )}
      {isDefault && (
        <AppText look="caption" style={styles.default}>
          {i18n.t('txt_default_card')}
        </AppText>
      )}
    </View>
  )
}

/** "2028/08" as the card itself has it: "08 / 28". */
function formatExpiryDate(date: string | null): string {
  const [year = '', month = ''] = (date ?? '').split('/')
  return `${month} / ${year.slice(2, 4)}`
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 20 },
  frame: {
    marginHorizontal: 20,
    paddingHorizontal: 12,
    borderWidth: 2,
    borderColor: colors.line,
    borderRadius: radii.field,
  },
  selectedFrame: { borderColor: colors.gold },
  held: { backgroundColor: colors.tint },
  content: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 10,
  },
  line: { minHeight: 73, borderBottomWidth: 1, borderBottomColor: colors.line },
  texts: { flex: 1, gap: 2 },
  number: { letterSpacing: 0.5 },
  notes: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  date: { color: colors.ink },
  default: { color: colors.goldText },
  expired: { color: colors.error },
})
