import { ScrollView, StyleSheet, View } from 'react-native'
import { AppText } from '@/ui/display/AppText'
import { isRefresherButton, Refresher } from '@/ui/lists/Refresher'
import { RewardPicture } from './RewardPicture'

/** What a list shows of a reward. */
export type ListedReward = {
  picture?: string | null
  name: string
  /** Its brand will stand over the picture. Most have one, should the list not tell. */
  hasBrand?: boolean
}

type RewardPreviewProps = {
  listed: ListedReward
  /** Beside the name. */
  hasBookmark: boolean
  onRefresh: () => void
}

/** The picture and the name that led here, where the loaded reward has them. */
export function RewardPreview({ listed, hasBookmark, onRefresh }: RewardPreviewProps) {
  const { picture, name, hasBrand = true } = listed
  return (
    <ScrollView
      style={styles.body}
      // The button comes with the reward, and with the others in the header.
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
