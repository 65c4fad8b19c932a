import type { ReactNode } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

/** Laid over the standard look, piece by piece. */
export type DialogStyles = {
  titleStyle?: StyleProp<TextStyle>
  contentStyle?: StyleProp<TextStyle>
  contentBoxStyle?: StyleProp<ViewStyle>
  alertButtonStyle?: StyleProp<TextStyle>
  resolveButtonStyle?: StyleProp<TextStyle>
  rejectButtonStyle?: StyleProp<TextStyle>
}

export type DialogButton = {
  label: string
  /** "forward" is what most people want next, "back" the way out, "option" one of several equals. */
  role: 'forward' | 'back' | 'option'
  style?: StyleProp<TextStyle>
  /** Runs when the dialog has gone. */
  answer: () => void
}

export type Dialog = {
  /** Whoever asked. A screen takes its dialogs along when it closes. */
  owner: object
  title: string
  /** A text, or a list of texts and styled runs of text. */
  content: ReactNode
  /** Draws something of the caller's own in place of the message. */
  renderCustomContent?: () => ReactNode
  styles?: DialogStyles
  inColumn: boolean
  buttons: DialogButton[]
  /** The header of the dark dialog; without it the dialog is a light one. */
  darkHeader?: { onBack?: () => void; onClose?: () => void }
  /** What the Escape key of a keyboard answers. */
  escape?: () => void
  /** The back key answers the same; else it does nothing. */
  isLeftByBack?: boolean
}

/** The dialog to draw. While it fades away it is still there, no longer open. */
type ShownDialog = { dialog: Dialog | null; isOpen: boolean }

export const FADE_TIME = 300

let shown: ShownDialog = { dialog: null, isOpen: false }
let waiting: Dialog[] = []
let isLeaving = false
/** Owners whose screens have closed. What they still ask for would cover somebody else's screen. */
const gone = new WeakSet<object>()
const listeners = new Set<() => void>()

function show(next: ShownDialog) {
  shown = next
  listeners.forEach(listener => listener())
}

function showNext() {
  if (shown.isOpen || isLeaving) return
  const dialog = waiting.shift()
  if (dialog) show({ dialog, isOpen: true })
  else if (shown.dialog) show({ dialog: null, isOpen: false })
}

function close(settle?: () => void) {
  isLeaving = true
  show({ dialog: shown.dialog, isOpen: false })
  setTimeout(() => {
    isLeaving = false
    showNext()
    settle?.()
  }, FADE_TIME)
}

/** All dialogs of the app, one at a time and in the order in which they were asked for. */
export const dialogQueue = {
  add(dialog: Dialog) {
    if (gone.has(dialog.owner)) return
    waiting.push(dialog)
    showNext()
  },
  /** Closes the open dialog and calls back when it has faded. A second tap on a closing one is no answer. */
  answer(dialog: Dialog, settle: () => void) {
    if (shown.isOpen && shown.dialog === dialog) close(settle)
  },
  /** Closes the owner's open dialog without an answer. */
  hide(owner: object) {
    if (shown.isOpen && shown.dialog?.owner === owner) close()
  },
  /** Listens to an owner again. */
  welcome(owner: object) {
    gone.delete(owner)
  },
  /** Takes back everything that the owner asked for and that has no answer yet, and hears it no more. */
  withdraw(owner: object) {
    gone.add(owner)
    waiting = waiting.filter(dialog => dialog.owner !== owner)
    dialogQueue.hide(owner)
  },
  getShown: () => shown,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
