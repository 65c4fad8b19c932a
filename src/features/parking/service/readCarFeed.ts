type Attributes = Partial<Record<string, string>>

/** Reads a car park's XML: returns the attributes of the first element with this name. */
export async function readCarFeed(
  xml: unknown,
  element: 'carinfo' | 'vacancyinfo',
): Promise<Attributes | undefined> {
  if (typeof xml !== 'string') return undefined
  const { XMLParser } = await import('fast-xml-parser')
  const parser = new XMLParser({ ignoreAttributes: false, attributeNamePrefix: '' })
  const { car } = parser.parse(xml) as { car?: Record<string, unknown> }
  const [first] = [car?.[element]].flat()
  return first && typeof first === 'object' ? first : undefined
}
