import { StyleSheet, View } from 'react-native'
import { getIdByData } from '@/features/malls/records/jsonTexts'
import { Icon } from '@/ui/display/Icon'
import { colors } from '@/ui/theme'
import type { FormShop } from '../forms/formShop'

/** The partner's second service runs the queues of these categories itself. */
const MARKED_CATEGORIES = [35, 12]
const SECOND_SERVICE = '2'

/** Marks a restaurant whose queue the partner runs itself; nothing for the others. */
export function PartnerLogo({ shop }: { shop: FormShop }) {
  const category = getIdByData(shop.display_main_cat)
  if (shop.ticket_type !== SECOND_SERVICE || !MARKED_CATEGORIES.includes(category)) return null
  return (
    <View style={styles.disc} aria-hidden>
      <Icon name="ticket" size={20} color={colors.brown} />
    </View>
  )
}

const styles = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: 12,
    right: 16,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
})
