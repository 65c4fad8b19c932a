export type DeviceLocale = {
  languageCode: string
  /** ISO 15924, such as "Hant", "Hans" or "Latn"; null if the device does not tell. */
  scriptCode: string | null
}

const traditionalRegions = ['HK', 'MO', 'TW']

/** Many devices only tell the region of Chinese ("zh-HK"). Without one, it means the simplified script. */
function findChineseScript(subtags: string[]): string {
  if (subtags.includes('HANT')) return 'Hant'
  if (subtags.includes('HANS')) return 'Hans'
  return subtags.some(subtag => traditionalRegions.includes(subtag)) ? 'Hant' : 'Hans'
}

/** Reads a tag such as "zh-HK". */
export function readLanguageTag(tag: string): DeviceLocale {
  const subtags = tag.toUpperCase().split(/[-_]/)
  const languageCode = (subtags[0] ?? '').toLowerCase()
  return { languageCode, scriptCode: languageCode === 'zh' ? findChineseScript(subtags) : null }
}
