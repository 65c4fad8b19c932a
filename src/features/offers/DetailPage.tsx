import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'
import { ShareButton } from '@/ui/display/ShareButton'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { useFootInset } from '@/ui/display/useFootInset'
import { TitledScreen } from '@/ui/headers/TitledScreen'

type DetailPageProps<Item> = {
  title: string
  /** Undefined while it is being loaded, null if it does not exist any more. */
  item: Item | null | undefined
  /** Given if loading has failed. */
  onRetry?: () => void
  describeForSharing: (item: Item) => string
  children: (item: Item) => ReactNode
}

export function DetailPage<Item extends { id: number }>({
  title,
  item,
  onRetry,
  describeForSharing,
  children,
}: DetailPageProps<Item>) {
  const paddingBottom = useFootInset()
  return (
    <TitledScreen
      title={title}
      keepsCase
      corner={item && <ShareButton message={describeForSharing(item)} />}
    >
      {item && (
        // With the key, another item starts at the top.
        <ScrollView key={item.id} contentContainerStyle={{ paddingBottom }}>
          {children(item)}
        </ScrollView>
      )}
      {item === null &&
        (onRetry ? (
          <TryAgain onRetry={onRetry} />
        ) : (
          <EmptyView image="problem" text={i18n.t('txt_share_not_available_anymore')} />
        ))}
      {item === undefined && <ListSpinner />}
    </TitledScreen>
  )
}
