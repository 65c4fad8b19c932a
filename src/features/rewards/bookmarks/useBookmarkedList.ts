import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useRecords } from '@/core/database/useRecords'
import { getAlertText } from '@/core/requests/refusalText'
import type { ResponseEnvelope } from '@/core/requests/request'
import { useReply } from '@/core/requests/useReply'
import { useDialogs } from '@/ui/dialogs/dialogs'

/** Where bookmarked things of one kind come from. The phone keeps their ids, the service all else. */
export type BookmarkSource<Item, Content> = {
  retrieve: () => readonly { readonly objectId: string }[]
  ask: (ids: readonly string[]) => Promise<ResponseEnvelope<Content | null>>
  read: (content: Content) => readonly Item[]
  /** How many of the ids the service has answered; `read` may bring more than these. */
  count: (content: Content) => number
  /** Forgets the bookmarks whose things are not among those that came. */
  forgetMissing: (items: readonly Item[], ids: readonly string[]) => void
}

async function load<Item, Content>(
  source: BookmarkSource<Item, Content>,
): Promise<ResponseEnvelope<readonly Item[] | null>> {
  const ids = source.retrieve().map(({ objectId }) => objectId)
  if (ids.length === 0) return { status: 'S000', message: '', content: [] }
  const reply = await source.ask(ids)
  if (reply.status !== 'S000' || !reply.content) return { ...reply, content: null }
  const items = source.read(reply.content)
  // A shorter answer may be that of a service in trouble, and must not cost anybody a bookmark.
  if (source.count(reply.content) === ids.length) source.forgetMissing(items, ids)
  return { ...reply, content: items }
}

const nothing: readonly never[] = []

/** What is bookmarked, as it is now. */
export function useBookmarkedList<Item, Content>(source: BookmarkSource<Item, Content>) {
  const { alert } = useDialogs()
  const bookmarks = useRecords(source.retrieve)
  const [known, setKnown] = useState(bookmarks)
  const { content, error, isLoading, reload } = useReply(
    () => load(source),
    answer => {
      const refusal = getAlertText(answer.error)
      if (refusal) void alert(refusal)
    },
  )
  // The list leads to pages where more can be bookmarked, such as that of a brand. It asks for them once one
  // is back: the phone keeps a bookmark without a connection, and no alert may come of it.
  const isInFront = useIsFocused()
  if (isInFront && bookmarks !== known) {
    setKnown(bookmarks)
    const ids = new Set(known.map(({ objectId }) => objectId))
    if (!bookmarks.every(({ objectId }) => ids.has(objectId))) reload()
  }
  return { items: content ?? nothing, error, isLoading, reload, bookmarks }
}
