import { FlatList, Image, StyleSheet, View } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { controlLabel } from '@/ui/controlLabels'
import { Icon } from '@/ui/display/Icon'
import { Spinner } from '@/ui/display/Spinner'
import { Touchable } from '@/ui/display/Touchable'
import { FormFoot } from '@/ui/fields/FormFoot'
import { ScreenContainer } from '@/ui/headers/SafeArea'
import { colors, radii } from '@/ui/theme'

type PhotoGridProps = {
  photos: readonly string[]
  chosen?: string
  /** Whether the chosen photo is still being downloaded to the phone. */
  isDownloading?: boolean
  onTap: (photo: string) => void
  onEndReached?: () => void
  onCancel: () => void
  onDone: () => void
}

export function PhotoGrid({
  photos,
  chosen,
  isDownloading = false,
  onTap,
  onEndReached,
  onCancel,
  onDone,
}: PhotoGridProps) {
  const foot = (
    <FormFoot
      onCancel={onCancel}
      confirmLabel={i18n.t('txt_done')}
      onConfirm={onDone}
      isConfirmDisabled={isDownloading}
    />
  )
  return (
    <ScreenContainer foot={foot}>
      <FlatList
        data={photos}
        extraData={[chosen, isDownloading]}
        keyExtractor={photo => photo}
        numColumns={3}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.grid}
        onEndReached={onEndReached}
        renderItem={({ item: photo, index }) => (
          <Touchable
            label={`${controlLabel('photo')} ${index + 1}`}
            aria-selected={photo === chosen}
            onPress={() => onTap(photo)}
            style={styles.cell}
          >
            <Image source={{ uri: photo }} style={styles.photo} />
            {photo === chosen && (
              <View style={styles.marker}>
                {isDownloading ? (
                  <Spinner size={20} color={colors.surface} />
                ) : (
                  <Icon name="tick" size={20} color={colors.brown} lineWidth={2.5} />
                )}
              </View>
            )}
          </Touchable>
        )}
      />
    </ScreenContainer>
  )
}

const SPACING = 10

const styles = StyleSheet.create({
  grid: { gap: SPACING, padding: SPACING },
  row: { gap: SPACING },
  // The last row may contain a single photo.
  cell: { flex: 1, maxWidth: '33.3%', aspectRatio: 1 },
  photo: { flex: 1, borderRadius: radii.field, backgroundColor: colors.tint },
  marker: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    backgroundColor: colors.gold,
  },
})
