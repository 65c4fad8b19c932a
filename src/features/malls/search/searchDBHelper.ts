import { localDatabase } from '@/core/database/localDatabase'
import type { SearchHistoryItem } from './searchActions'

/** As many keywords as the history keeps. */
export const HISTORY_LENGTH = 10

const allItems = () => localDatabase.current().objects('SearchHistory')

/** The keywords that shoppers have searched for, anywhere in the app. */
export const searchDBHelper = {
  /** The newest first. */
  fetchSearchHistory(): SearchHistoryItem[] {
    return allItems().sorted('-addedTimeStamp')
  },
  /** A keyword that is there already keeps its place. */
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
