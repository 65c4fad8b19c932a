import type { ComponentType } from 'react'
import { createElement } from 'react'
import { LogBox, Platform } from 'react-native'

type TextProps = { allowFontScaling?: boolean }

/** The same component, with text that keeps its size unless it is told otherwise. */
function withFixedSize<Props extends TextProps>(Text: ComponentType<Props>): ComponentType<Props> {
  const FixedText = (props: Props) => createElement(Text, { allowFontScaling: false, ...props })
  // Such as `TextInput.State`, which the keyboard's handling reads.
  return Object.assign(FixedText, Text)
}

export const appRuntime = {
  /**
   * Keeps all text at the size that the screens are drawn for, whatever the system's font scale.
   * React has no default properties for these components, so they are replaced where everybody gets
   * them. What was drawn or wrapped before the call keeps scaling: make it at the top of the entry.
   */
  ignoreFontScale(): void {
    // Browsers scale the whole page instead.
    if (Platform.OS === 'web') return
    // An import would answer a copy, and replacing something there changes nothing.
    // eslint-disable-next-line @typescript-eslint/no-require-imports
    const components = require('react-native') as Record<string, ComponentType<TextProps>>
    for (const name of ['Text', 'TextInput']) {
      const value = withFixedSize(components[name]!)
      Object.defineProperty(components, name, { value, configurable: true, enumerable: true })
    }
  },

  /** Silences the console's notes and warnings, and the development build's warnings on the screen. */
  silenceConsole(): void {
    console.log = () => {}
    console.warn = () => {}
    LogBox.ignoreAllLogs()
  },
}
