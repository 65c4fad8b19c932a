import { Asset } from 'expo-asset'
import { useState } from 'react'
import type * as Phone from './fontFaces'

function declareFontFaces(files: Record<string, number>) {
  const style = document.createElement('style')
  style.textContent = Object.entries(files)
    .map(([family, file]) => {
      const source = `url("${Asset.fromModule(file).uri}")`
      return `@font-face { font-family: "${family}"; src: ${source}; font-display: swap }`
    })
    .join('\n')
  document.head.append(style)
}

/** A browser loads a face when a text needs it, and shows the text in another one until then. */
export function useFontFaces(files: Record<string, number>): boolean {
  useState(() => declareFontFaces(files))
  return true
}

export const readFontFile: typeof Phone.readFontFile = async file => {
  const font = await (await fetch(Asset.fromModule(file).uri)).blob()
  const reader = new FileReader()
  const isRead = new Promise((resolve, reject) => {
    reader.onload = resolve
    reader.onerror = reject
  })
  reader.readAsDataURL(font)
  await isRead
  return reader.result as string
}
