// Metro's worker, which turns each file into a module. For browsers it puts small drawings into the code: on
// a mall's slow network, a separate request takes longer than the drawing's own bytes.
const { requireOfExpo } = require('./requireOfExpo')
const worker = requireOfExpo('@expo/metro-config/build/transform-worker/transform-worker')
const { readSize } = require('./drawnPictures')

const LARGEST = 2250

/** The drawing as a data URL that can stand in quotes. */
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
