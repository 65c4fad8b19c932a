import { localDatabase } from '@/core/database/localDatabase'
import type { SearchHistoryItem } from './searchActions'

/** The number of keywords in the history. */
export const HISTORY_LENGTH = 10

const allItems = () => localDatabase.current().objects('SearchHistory')

/** The keywords that were searched for, anywhere in the app. */
export const searchDBHelper = {
  /** The newest first. */
  fetchSearchHistory(): SearchHistoryItem[] {
    return allItems().sorted('-addedTimeStamp')
  },
  /** A keyword that is in the history already keeps its place. */
  addSearchHistoryItem(keyword: string) {
    const database = localDatabase.current()
    database.write(() => {
      if (allItems().filter({ keyword }).length > 0) return
      database.create('SearchHistory', { keyword, addedTimeStamp: Date.now() })
      const isTooOld = (_item: SearchHistoryItem, place: number) => place >= HISTORY_LENGTH
      allItems().sorted('-addedTimeStamp').filter(isTooOld).delete()
    })
  },
  clearAllItems() {
    localDatabase.current().write(() => allItems().delete())
  },
  deleteHistoryItem(keyword: string) {
    localDatabase.current().write(() => allItems().filter({ keyword }).delete())
  },
}
