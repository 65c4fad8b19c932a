const { readFileSync } = require('node:fs')
const { readSize } = require('./drawnPictures')

/** An asset plugin that corrects the width: Metro mistakes a drawing's `stroke-width` for it. */
module.exports = asset =>
  asset.type === 'svg' ? { ...asset, ...readSize(readFileSync(asset.files[0], 'utf8')) } : asset
