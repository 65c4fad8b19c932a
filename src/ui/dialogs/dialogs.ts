import { useEffect, useState, type ReactNode } from 'react'
import { i18n } from '@/core/language/i18n'
import type { SystemAlert } from '@/platform/systemAlert'
import { dialogQueue, type Dialog, type DialogButton, type DialogStyles } from './dialogQueue'

type AlertOptions = { title?: string; buttonText?: string; styles?: DialogStyles }

type ConfirmOptions = {
  title?: string
  /** Puts the buttons above each other instead of side by side. */
  inColumn?: boolean
  resolveButtonLabel?: string
  rejectButtonLabel?: string
  /** Shown in place of the message. */
  renderCustomContent?: () => ReactNode
  /** The back key declines, as it does on a page. */
  isLeftByBack?: boolean
  /** The action of the Escape key, if declining has an effect of its own. The promise then stays pending. */
  onEscape?: () => void
  styles?: DialogStyles
}

type OptionButton = { label: string; name: string }

type OptionsRequest<Option extends OptionButton> = {
  title?: string
  content?: ReactNode
  buttons?: Option[]
  /** Only for the dark dialog: "selected_BackBtn" is its arrow, "selected_CloseBtn" its cross. */
  closebuttons?: Option[]
}

export type Dialogs = {
  /** Resolves when the one button is tapped. */
  alert(content: ReactNode, options?: AlertOptions): Promise<void>
  /** Resolves for the button that agrees, and rejects without a value for the one that declines. */
  confirm(content?: ReactNode, options?: ConfirmOptions): Promise<void>
  /** The same question, but resolves in both cases: true if the member has agreed. */
  isConfirmed(...question: Parameters<Dialogs['confirm']>): Promise<boolean>
  /** Resolves with the object of the tapped button. */
  options<Option extends OptionButton>(request: OptionsRequest<Option>): Promise<Option>
  /** The same on a dark ground, under the header of the receipt upload. */
  optionsWithDarkTheme<Option extends OptionButton>(
    request: OptionsRequest<Option>,
  ): Promise<Option>
  /** Removes all dialogs without an answer; their promises stay pending. */
  hide(): void
}

function createDialogs(owner: object): Dialogs {
  function choose<Option extends OptionButton>(request: OptionsRequest<Option>, isDark: boolean) {
    const { title = '', content = '', buttons = [], closebuttons = [] } = request
    return new Promise<Option>(resolve => {
      const answerOf = (name: string) => {
        const option = closebuttons.find(button => button.name === name)
        return option && (() => resolve(option))
      }
      const onClose = answerOf('selected_CloseBtn')
      const onBack = answerOf('selected_BackBtn')
      dialogQueue.add({
        owner,
        title,
        content,
        inColumn: true,
        buttons: buttons.map(option => ({
          label: option.label,
          role: 'option',
          answer: () => resolve(option),
        })),
        ...(isDark && { darkHeader: { onBack, onClose }, escape: onClose ?? onBack }),
      })
    })
  }

  const confirm: Dialogs['confirm'] = (content = '', options = {}) =>
    new Promise((resolve, reject: () => void) => {
      const { title = '', inColumn = false, renderCustomContent, isLeftByBack, styles } = options
      const forward: DialogButton = {
        label: options.resolveButtonLabel || i18n.t('txt_ok'),
        role: 'forward',
        style: styles?.resolveButtonStyle,
        answer: resolve,
      }
      const back: DialogButton = {
        label: options.rejectButtonLabel || i18n.t('txt_cancel'),
        role: 'back',
        style: styles?.rejectButtonStyle,
        answer: reject,
      }
      const buttons = inColumn ? [forward, back] : [back, forward]
      const dialog = { owner, title, content, renderCustomContent, styles, inColumn, buttons }
      dialogQueue.add({ ...dialog, escape: options.onEscape ?? reject, isLeftByBack })
    })

  return {
    alert: (content, { title = '', buttonText, styles } = {}) =>
      new Promise(resolve => {
        const label = buttonText || i18n.t('txt_ok')
        const style = styles?.alertButtonStyle
        const buttons: DialogButton[] = [{ label, role: 'forward', style, answer: resolve }]
        dialogQueue.add({ owner, title, content, styles, inColumn: true, buttons, escape: resolve })
      }),
    confirm,
    isConfirmed: (...question) =>
      confirm(...question).then(
        () => true,
        () => false,
      ),
    options: request => choose(request, false),
    optionsWithDarkTheme: request => choose(request, true),
    hide: () => dialogQueue.hide(owner),
  }
}

/** For code that belongs to no screen. */
export const dialogs = createDialogs({})

/** The app's dialogs for a screen. Those without an answer disappear when the screen closes. */
export function useDialogs(): Dialogs {
  const [{ owner, operations }] = useState(() => {
    const owner = {}
    return { owner, operations: createDialogs(owner) }
  })
  useEffect(() => {
    dialogQueue.welcome(owner)
    return () => dialogQueue.withdraw(owner)
  }, [owner])
  return operations
}

/** Replaces the phone's own alerts where there are none. */
export function presentSystemAlert({
  title,
  message,
  buttons,
  cancelable,
  onDismiss,
}: SystemAlert) {
  const inColumn = buttons.length !== 2
  const ways = buttons.map(({ text, style, onPress }): DialogButton => {
    const role = style === 'cancel' ? 'back' : 'forward'
    return { label: text, role, answer: () => onPress?.() }
  })
  // The button that declines is at the left of another one, but below several.
  const backFirst = (way: DialogButton) => (way.role === 'back' ? 0 : 1)
  ways.sort((one, other) => (backFirst(one) - backFirst(other)) * (inColumn ? -1 : 1))
  const wayOut = ways.length === 1 ? ways[0] : ways.find(way => way.role === 'back')
  const escape = cancelable ? () => onDismiss?.() : wayOut?.answer
  const dialog: Dialog = {
    owner: dialogs,
    title: title ?? '',
    content: message ?? '',
    inColumn,
    buttons: ways,
    escape,
  }
  dialogQueue.add(dialog)
}
