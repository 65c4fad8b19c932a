import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { isRefresherButton, Refresher } from '@/ui/lists/Refresher'
import { RewardPicture } from './RewardPicture'

/** The data of a reward that a list has shown. */
export type ListedReward = {
  picture?: string | null
  name: string
  /** Whether a brand will be shown above the picture. As most rewards have one, this is the default. */
  hasBrand?: boolean
}

type RewardPreviewProps = {
  listed: ListedReward
  /** Keeps the space for the bookmark beside the name. */
  hasBookmark: boolean
  onRefresh: () => void
}

/** The picture and the name from the list, in the same position as in the loaded reward. */
export function RewardPreview({ listed, hasBookmark, onRefresh }: RewardPreviewProps) {
  const { picture, name, hasBrand = true } = listed
  return (
    <ScrollView
      style={styles.body}
      // In browsers, the button appears in the header together with the reward.
      refreshControl={
        isRefresherButton ? undefined : <Refresher refreshing={false} onRefresh={onRefresh} />
      }
    >
      {hasBrand && <View style={styles.brand} />}
      <RewardPicture image={picture} />
      <AppText
        look="itemHeading"
        role="heading"
        style={[styles.name, hasBookmark && styles.besideBookmark]}
      >
        {name}
      </AppText>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  brand: { height: 77 },
  name: { marginTop: 20, marginHorizontal: 16 },
  besideBookmark: { marginRight: 64 },
})
