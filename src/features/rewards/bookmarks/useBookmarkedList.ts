import { useEffect, useEffectEvent, useState } from 'react'
import { findRefusal, getAlertText } from '@/core/requests/refusalText'
import type { ResponseEnvelope } from '@/core/requests/request'
import { useDialogs } from '@/ui/dialogs/dialogs'

type BookmarkRecord = { readonly objectId: string }

/** Where bookmarked things of one kind come from. The phone keeps their ids, the service all else. */
export type BookmarkSource<Item, Content> = {
  retrieve: () => readonly BookmarkRecord[]
  ask: (ids: readonly string[]) => Promise<ResponseEnvelope<Content>>
  read: (content: NonNullable<Content>) => readonly Item[]
  /** Forgets the bookmarks whose things are not among those that came. */
  forgetMissing: (items: readonly Item[], ids: readonly string[]) => void
}

type Answer<Item> = { items: readonly Item[]; error?: unknown }

async function load<Item, Content>(source: BookmarkSource<Item, Content>): Promise<Answer<Item>> {
  const ids = source.retrieve().map(({ objectId }) => objectId)
  if (ids.length === 0) return { items: [] }
  try {
    const reply = await source.ask(ids)
    const error = findRefusal(reply)
    if (error || !reply.content) return { items: [], error }
    const items = source.read(reply.content)
    // A shorter answer may be that of a service in trouble, and must not cost anybody a bookmark.
    if (items.length === ids.length) source.forgetMissing(items, ids)
    return { items }
  } catch (error) {
    return { items: [], error }
  }
}

/** What is bookmarked, as it is now. `source` has to be the same each time. */
export function useBookmarkedList<Item, Content>(source: BookmarkSource<Item, Content>) {
  const { alert } = useDialogs()
  const [bookmarks, setBookmarks] = useState(source.retrieve)
  /** Another object asks once more. */
  const [request, setRequest] = useState({})
  const [answer, setAnswer] = useState<Answer<Item> & { to?: object }>({ items: [] })

  const receive = useEffectEvent((received: Answer<Item>) => {
    setAnswer({ ...received, to: request })
    const refusal = getAlertText(received.error)
    if (refusal) void alert(refusal)
  })
  useEffect(() => {
    let isOvertaken = false
    void load(source).then(received => {
      if (!isOvertaken) receive(received)
    })
    return () => {
      isOvertaken = true
    }
  }, [request, source])

  const isLoading = answer.to !== request
  return {
    items: isLoading ? [] : answer.items,
    error: isLoading ? undefined : answer.error,
    isLoading,
    bookmarks,
    /** To be called when a bookmark has changed. */
    readBookmarks: () => setBookmarks(source.retrieve()),
    reload: () => setRequest({}),
  }
}
