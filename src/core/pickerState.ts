import type { TextStyle } from 'react-native'
import type { LangText, Mall } from './database/records'

/** The first entry of the mall picker's menu, which stands for all malls. */
export type AllMallsEntry = {
  id: number
  /** Write-only. In capitals. */
  mallName: LangText
  /** Write-only. */
  isFavorite: false
  useCustomMallName: true
  /** Write-only. */
  customStyle: TextStyle
}

export type PickerMenuItem = AllMallsEntry | Mall

/** The mall picker at the head of most screens. The whole app follows its choice. */
export type PickerState = {
  /** 1 stands for all malls. */
  selectedMall: number
  /** Write-only. */
  previousMall: number
  /** The position of the selected mall in the menu, or -1. */
  menuIndex: number
  /** Empty for a moment while the menu is rebuilt. */
  headerMenuItems: PickerMenuItem[]
  /** Write-only. */
  error: unknown
  /** The stored record of the selected mall; null for all malls. */
  mallInfo: Mall | null
}

export type MallListState = { malls: Mall[]; mallsLoading: boolean; error: unknown }

declare module './state' {
  interface AppState {
    details: PickerState
    allMallList: MallListState
  }
}
