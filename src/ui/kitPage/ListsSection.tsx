import { StyleSheet } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { Icon } from '@/ui/display/Icon'
import { ListRow, PlaceLine } from '@/ui/display/ListRow'
import { LocationTag } from '@/ui/display/LocationTag'
import {
  ProcessingStatusLabel,
  RejectedStatusLabel,
  SuccessStatusLabel,
} from '@/ui/display/StatusLabel'
import { TagLabel } from '@/ui/display/TagLabel'
import { Badge } from '@/ui/headers/Badge'
import { colors } from '@/ui/theme'
import { FoldingSectionPiece } from './FoldingSectionPiece'
import { KitPiece, KitSection } from './KitSection'
import { samplePicture } from './samplePictures'

export function ListsSection() {
  return (
    <>
      <KitSection title="List rows">
        <KitPiece name="ListRow" note="menu row, mall row, chosen row" isFramed>
          <ListRow title={i18n.t('txt_my_rewards')} onPress={() => undefined} />
          <ListRow
            title="Zarvo"
            place="Tsim Sha Tsui"
            picture={samplePicture('malls/zarvo-logo.png').uri}
            hasGoldEdge
            accessory={<Icon name="star" size={26} color={colors.gold} fill={colors.gold} />}
          />
          <ListRow title="Mirello" isChosen isLast onPress={() => undefined} />
        </KitPiece>
        <FoldingSectionPiece />
        <KitPiece name="PlaceLine" style={styles.row}>
          <PlaceLine text="Tsim Sha Tsui" />
          <PlaceLine text="Zarvo" icon="mall" />
          <PlaceLine text="10:30 - 12:00" icon="clock" />
          <PlaceLine text="3 / 8" icon="people" />
        </KitPiece>
      </KitSection>
      <KitSection title="Tags and counts">
        <KitPiece name="TagLabel" style={styles.row}>
          <TagLabel
            label={i18n.t('txt_left', { value: 12 })}
            visibleIconTag={false}
            style={styles.tag}
          />
          <TagLabel
            label={i18n.t('txt_out_of_stock')}
            color="ink"
            visibleIconTag={false}
            style={styles.tag}
          />
          <TagLabel
            label={i18n.t('txt_event_quota_full')}
            color="red"
            visibleIconTag={false}
            style={styles.tag}
          />
          <TagLabel label="Solane Place" color="brown" style={styles.tag} />
        </KitPiece>
        <KitPiece name="StatusLabel" note="at the right edge of a row" style={styles.row}>
          <SuccessStatusLabel label={i18n.t('txt_event_attended')} />
          <RejectedStatusLabel label={i18n.t('txt_event_absent')} />
          <ProcessingStatusLabel label={i18n.t('txt_processing')} />
        </KitPiece>
        <KitPiece name="LocationTag" style={styles.row}>
          <LocationTag title="Solane Place" />
          <LocationTag title="Zarvo 208" showArrow={false} customBackgroundColor={colors.text} />
        </KitPiece>
        <KitPiece
          name="Badge"
          note="unread: quiet tab, chosen tab, without number"
          style={styles.row}
        >
          <Badge text={2} />
          <Badge text={12} isActive />
          <Badge isActive hiddenUnreadCount badgeStyle={styles.dot} />
        </KitPiece>
      </KitSection>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  tag: { position: 'relative', top: 0 },
  dot: { minWidth: 12, width: 12, height: 12 },
})
