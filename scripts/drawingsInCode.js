// Metro's worker, which turns each file into a module. Browsers get small drawings in the code: on a
// mall's line, a request of its own takes longer than such a drawing.
const { requireOfExpo } = require('./requireOfExpo')
const worker = requireOfExpo('@expo/metro-config/build/transform-worker/transform-worker')
const { readSize } = require('./drawnPictures')

const LARGEST = 2500

/** The drawing as an address, which stands in quotes. */
const toAddress = drawing =>
  `data:image/svg+xml,${drawing
    .trim()
    .replaceAll('"', "'")
    .replace(/[%#<>]/g, encodeURIComponent)}`

function transform(config, projectRoot, filename, data, options) {
  const isSmallDrawing = filename.endsWith('.svg') && data.length < LARGEST
  if (options.platform !== 'web' || !isSmallDrawing) {
    return worker.transform(config, projectRoot, filename, data, options)
  }
  const drawing = data.toString()
  const picture = JSON.stringify({ uri: toAddress(drawing), ...readSize(drawing) })
  const code = Buffer.from(`module.exports = ${picture}`)
  return worker.transform(config, projectRoot, filename, code, { ...options, type: 'module' })
}

module.exports = { ...worker, transform }
