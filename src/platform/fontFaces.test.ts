import { readFileSync } from 'node:fs'
import { fonts } from '../../app.config'

// If no font file contains the name that a text asks for, an iPhone uses its own font.
test.each(fonts)('the file of $fontFamily calls it so', ({ fontFamily, path }) => {
  // Font files store the upper byte first.
  const name = Buffer.from(fontFamily, 'utf16le').swap16()
  expect(readFileSync(`node_modules/${path}`).includes(name)).toBe(true)
})
