import { useEffect, useState } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Spinner } from '@/ui/display/Spinner'
import { Path, Svg } from '@/ui/display/svg'
import type { CodeShape } from './codeShapes'

type CodePictureProps = {
  value: string
  toShape: (value: string) => Promise<CodeShape>
  label: string
  style: StyleProp<ViewStyle>
}

/** After a browser was offline, the library is loaded at the next try. */
const RETRY_DELAY = 3000

/** A code in black on white. The library that draws it is loaded when it is first needed. */
export function CodePicture({ value, toShape, label, style }: CodePictureProps) {
  const [drawn, setDrawn] = useState<{ value: string; shape: CodeShape }>()
  useEffect(() => {
    let retry: ReturnType<typeof setTimeout> | undefined
    let isGone = false
    async function draw() {
      try {
        const shape = await toShape(value)
        if (!isGone) setDrawn({ value, shape })
      } catch {
        if (!isGone) retry = setTimeout(() => void draw(), RETRY_DELAY)
      }
    }
    if (value !== '') void draw()
    return () => {
      isGone = true
      clearTimeout(retry)
    }
  }, [value, toShape])

  function renderCode() {
    if (value === '') return null
    // The previous code must not be scanned while the new one is being drawn.
    if (drawn?.value !== value) return <Spinner />
    const { shape } = drawn
    return (
      shape && (
        <Svg
          width="100%"
          height="100%"
          viewBox={`0 0 ${shape.width} ${shape.height}`}
          preserveAspectRatio="none"
        >
          <Path d={shape.path} fill="#000000" />
        </Svg>
      )
    )
  }

  return (
    <View accessible role="img" aria-label={label} style={[styles.paper, style]}>
      {renderCode()}
    </View>
  )
}

const styles = StyleSheet.create({
  paper: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
})
