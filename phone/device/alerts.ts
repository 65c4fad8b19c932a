// The system's own dialogs.
import type { System } from './system'

export type Alert = {
  texts: string[]
  buttons: { text: string; press: () => void }[]
  /** What the back key does. Most alerts ignore it. */
  dismiss?: () => void
}

type Texts = { title?: string; message?: string }
type AndroidAlert = Texts & {
  buttonPositive?: string
  buttonNegative?: string
  buttonNeutral?: string
  cancelable?: boolean
}
type IosAlert = Texts & { buttons: Record<string, string>[] }

/** The numbers by which Android reports the tapped button. */
const keys = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 }

export function alertAnswers(system: System) {
  type Button = [text: string | undefined, press: () => void]

  function show({ title, message }: Texts, buttons: Button[], dismiss?: () => void) {
    system.alert = {
      texts: [title, message].filter(text => text !== undefined),
      buttons: buttons.flatMap(([text, press]) => (text ? { text, press } : [])),
      dismiss,
    }
  }

  /** The system's date and time picker. The person confirms it without a change. */
  const picker = {
    dismiss: async () => true,
    open: async ({ value }: { value: number }) => ({ action: 'dateSetAction', timestamp: value }),
  }

  return {
    native: {
      RNCDatePicker: picker,
      RNCTimePicker: picker,
      DialogManagerAndroid: {
        getConstants: () => ({ buttonClicked: 'clicked', dismissed: 'dismissed', ...keys }),
        showAlert(alert: AndroidAlert, _fail: unknown, tell: (...end: unknown[]) => void) {
          const press = (key: number) => () => tell('clicked', key)
          const buttons: Button[] = [
            [alert.buttonPositive, press(keys.buttonPositive)],
            [alert.buttonNegative, press(keys.buttonNegative)],
            [alert.buttonNeutral, press(keys.buttonNeutral)],
          ]
          show(alert, buttons, alert.cancelable ? () => tell('dismissed') : undefined)
        },
      },
      AlertManager: {
        alertWithArgs(alert: IosAlert, tell: (button: string) => void) {
          const buttons = alert.buttons.flatMap(button => Object.entries(button))
          const toButton = ([id, text]: [string, string]): Button => [text, () => tell(id)]
          show(alert, buttons.map(toButton))
        },
      },
      ActionSheetManager: {
        showActionSheetWithOptions(
          sheet: Texts & { options: string[] },
          tell: (option: number) => void,
        ) {
          const toButton = (text: string, option: number): Button => [text, () => tell(option)]
          show(sheet, sheet.options.map(toButton))
        },
        showShareActionSheetWithOptions(
          content: unknown,
          _fail: unknown,
          tell: (is: boolean) => void,
        ) {
          system.shared.push(content)
          tell(true)
        },
      },
      ShareModule: {
        async share(content: unknown) {
          system.shared.push(content)
          return { action: 'sharedAction' }
        },
      },
    },
  }
}
