import { type ComponentProps, useEffect, useRef } from 'react'
import { AccessibilityInfo, Platform, View, type ViewProps } from 'react-native'
import { AppText } from './AppText'

/** iPhones know no live regions; the others read by themselves what changes in one. */
function useReadOut(text: string, known = '') {
  const last = useRef(known)
  useEffect(() => {
    if (Platform.OS !== 'ios' || text === last.current) return
    last.current = text
    // What is being read, such as the name of a new page, comes first.
    if (text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
  }, [text])
}

type LiveRegionProps = ViewProps & {
  /** What there is to hear in it. */
  text: string
}

/** Holds news, which screen readers read out as soon as they appear. */
export function LiveRegion({ text, ...view }: LiveRegionProps) {
  useReadOut(text)
  return <View aria-live="polite" {...view} />
}

type LiveTextProps = ComponentProps<typeof AppText> & { children: string | number }

/** A value that changes at a press elsewhere: screen readers read out each new one. */
export function LiveText(props: LiveTextProps) {
  const text = String(props.children)
  useReadOut(text, text)
  // Android's texts know no `aria-live`.
  return <AppText accessibilityLiveRegion="polite" {...props} />
}
