// Lays compressed twins beside the files of a build for the browser, as a real host sends them.
import { readdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'

// Browsers take Brotli only from their own machine, and on an encrypted line.
const ways = { br: promisify(brotliCompress), gz: promisify(gzip) }

/** Pictures, films and WOFF2 faces are compressed already. */
const isLoose = name => /\.(html|js|json|svg|ttf|wasm|ico)$/.test(name)

/** @param {string} folder */
export async function compressFiles(folder) {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true })
  const files = entries.filter(entry => entry.isFile() && isLoose(entry.name))
  await Promise.all(
    files.map(async ({ parentPath, name }) => {
      const file = join(parentPath, name)
      const contents = await readFile(file)
      for (const [ending, compress] of Object.entries(ways)) {
        await writeFile(`${file}.${ending}`, await compress(contents))
      }
    }),
  )
}
