// Metro bundles whole libraries. This step before its worker gives two modules only the parts that they use: a
// seventh of valibot, and one of the hashes.
const { join } = require('node:path')
const { buildSync } = require('esbuild')
const worker = require('./drawingsInCode')

const isSmall = filename => /^src[\\/]core[\\/]requests[\\/](schema|digest)\.ts$/.test(filename)

function bundle(file) {
  const options = { bundle: true, format: 'esm', logLevel: 'error', write: false }
  return Buffer.from(buildSync({ entryPoints: [file], ...options }).outputFiles[0].contents)
}

function transform(config, projectRoot, filename, data, options) {
  const code = isSmall(filename) ? bundle(join(projectRoot, filename)) : data
  return worker.transform(config, projectRoot, filename, code, options)
}

module.exports = { ...worker, transform }
