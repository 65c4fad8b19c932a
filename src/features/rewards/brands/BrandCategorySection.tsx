import { StyleSheet, View } from 'react-native'
import { useScreenWidth } from '@/core/screen'
import { AppText } from '@/ui/display/AppText'
import { mapPieces } from '@/ui/pieces'
import { colors } from '@/ui/theme'
import { BrandGridItem } from './BrandGridItem'
import type { BrandCategoryGroup } from './brandRecords'

const BRAND_LIST_COLUMNS = 3

const MARGIN = 16
const GAP = 12

export function BrandCategorySection({ brandCategory, containBrandList }: BrandCategoryGroup) {
  const room = useScreenWidth() - 2 * MARGIN - (BRAND_LIST_COLUMNS - 1) * GAP
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <View style={styles.rule} />
        <AppText look="sectionTitle" role="heading" style={styles.title}>
          {brandCategory.brandCategoryName}
        </AppText>
        <View style={styles.rule} />
      </View>
      <View style={styles.grid}>
        {mapPieces(containBrandList, brand => (
          <BrandGridItem key={brand.brandId} brand={brand} width={room / BRAND_LIST_COLUMNS} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 16, paddingHorizontal: MARGIN, paddingBottom: 30 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rule: { flex: 1, height: 1, backgroundColor: colors.gold },
  title: { flexShrink: 1, textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, rowGap: 20 },
})
