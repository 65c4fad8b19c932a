import { readFileSync } from 'node:fs'
import { fonts } from '../../app.config'

// An iPhone draws texts in its own typeface where no file has the name that they ask for.
test.each(fonts)('the file of $fontFamily calls it so', ({ fontFamily, path }) => {
  // Font files write the upper byte first.
  const name = Buffer.from(fontFamily, 'utf16le').swap16()
  expect(readFileSync(`node_modules/${path}`).includes(name)).toBe(true)
})
