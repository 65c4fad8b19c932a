const { mkdirSync, renameSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { buildSync } = require('esbuild')

const outdir = join(__dirname, '../node_modules/.cache')

const smallFiles = new Map(
  ['schema', 'digest'].map(name => [
    join(__dirname, `../src/core/requests/${name}.ts`),
    join(outdir, `${name}.js`),
  ]),
)

/**
 * Metro bundles whole libraries. These two modules get only the parts they use: a seventh of valibot, and one
 * of the hashes.
 */
function makeSmallLibraries() {
  mkdirSync(outdir, { recursive: true })
  const entryPoints = [...smallFiles.keys()]
  const options = { bundle: true, format: 'esm', logLevel: 'error', write: false }
  for (const { path, contents } of buildSync({ entryPoints, outdir, ...options }).outputFiles) {
    // Another build may be reading the file, so it is replaced in one step.
    const draft = `${path}.${process.pid}`
    writeFileSync(draft, contents)
    renameSync(draft, path)
  }
}

function resolveSmallLibrary(found) {
  const filePath = smallFiles.get(found.filePath)
  return filePath ? { type: 'sourceFile', filePath } : found
}

module.exports = { makeSmallLibraries, resolveSmallLibrary }
