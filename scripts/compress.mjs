// Puts compressed copies beside the files of a browser build, since real hosts send compressed files.
import { readdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'

// Browsers accept Brotli only from localhost or over HTTPS.
const ways = { br: promisify(brotliCompress), gz: promisify(gzip) }

/** Pictures, videos and WOFF2 fonts are compressed already. */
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
