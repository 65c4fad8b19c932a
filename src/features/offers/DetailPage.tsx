import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { i18n } from '@/core/language/i18n'
import { EmptyView } from '@/ui/display/EmptyView'
import { ShareButton } from '@/ui/display/ShareButton'
import { ListSpinner } from '@/ui/display/Spinner'
import { TryAgain } from '@/ui/display/TryAgain'
import { useFootInset } from '@/ui/display/useFootInset'
import { HeaderTitle } from '@/ui/headers/HeaderTitle'
import { NavHeader } from '@/ui/headers/NavHeader'
import { ScreenContainer } from '@/ui/headers/SafeArea'

type DetailPageProps<Item> = {
  title: string
  /** Undefined until it has come, null for one that is gone. */
  item: Item | null | undefined
  /** Where it is missing because it could not be loaded. */
  onRetry?: () => void
  /** What friends get who are sent the item. */
  describeForSharing: (item: Item) => string
  children: (item: Item) => ReactNode
}

/** The page of one offer or promotion, which always has a way back. */
export function DetailPage<Item extends { id: number }>({
  title,
  item,
  onRetry,
  describeForSharing,
  children,
}: DetailPageProps<Item>) {
  const navigation = useNavigation()
  const paddingBottom = useFootInset()
  return (
    <ScreenContainer>
      <NavHeader
        titleView={<HeaderTitle title={title} />}
        onPressLeftNav={() => navigation.goBack()}
        customRightNavButton={item && <ShareButton message={describeForSharing(item)} />}
        hideRightButton={!item}
      />
      {item && (
        // A link may put another one in its place, which begins at its top.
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
    </ScreenContainer>
  )
}
