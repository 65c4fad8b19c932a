import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { PictureRow } from '@/ui/cards/PictureRow'
import { BookmarkButton } from '@/ui/display/BookmarkButton'

type BookmarkRowProps = Omit<ComponentProps<typeof PictureRow>, 'style' | 'size'> & {
  isBookmarked: boolean
}

export function BookmarkRow({ isBookmarked, onBookmark, ...card }: BookmarkRowProps) {
  return (
    <View style={styles.row}>
      <PictureRow {...card} size={72} style={styles.card} />
      <BookmarkButton
        name={card.title}
        isBookmarked={isBookmarked}
        onPress={onBookmark}
        style={styles.bookmark}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  card: { flex: 1 },
  bookmark: { position: 'relative', right: 0, bottom: 0, width: 32, height: 32 },
})
