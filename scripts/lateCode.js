// Code behind an `import()` comes in a file of its own when it is needed. What several such files share,
// Expo's exporter gathers in one more, which it has every start load: the start would grow with each
// new screen. Here that file comes later, too. Addresses of code that needs it name it first, and
// `src/platform/lateCode` loads one after the other.
const { requireOfExpo } = require('./requireOfExpo')
const { Chunk } = requireOfExpo('@expo/metro-config/build/serializer/serializeChunks')

const { getAsyncChunkTargets, getComputedPathsForAsyncDependencies } = Chunk.prototype

/** Otherwise an upgrade of Expo would make the start larger without a word. */
function requirePlace(isThere) {
  if (!isThere) throw new Error('Expo has changed what scripts/lateCode.js builds on: adapt it.')
}
requirePlace(getAsyncChunkTargets && getComputedPathsForAsyncDependencies)

function findShared(chunksByPath) {
  const chunks = [...chunksByPath.values()]
  const shared = chunks.find(({ name }) => name === '/__common.js')
  requirePlace(shared || !chunks.some(({ isAsync }) => isAsync))
  return shared
}

const needs = (chunk, shared, chunksByPath) =>
  [...chunk.deps]
    .flatMap(module => [...module.dependencies.values()])
    .some(
      ({ absolutePath, data }) => !data.data.asyncType && chunksByPath.get(absolutePath) === shared,
    )

/** What a file loads later. The exporter asks for this first, since a file's name changes with all of it. */
Chunk.prototype.getAsyncChunkTargets = function (chunksByPath) {
  const shared = findShared(chunksByPath)
  if (shared) shared.isAsync = true
  const targets = getAsyncChunkTargets.call(this, chunksByPath)
  return shared && targets.size > 0 ? targets.add(shared) : targets
}

/** The addresses of what a file loads later. */
Chunk.prototype.getComputedPathsForAsyncDependencies = function (chunksByPath, names) {
  const addresses = getComputedPathsForAsyncDependencies.call(this, chunksByPath, names)
  const shared = findShared(chunksByPath)
  for (const [path, address] of Object.entries(addresses ?? {})) {
    const chunk = chunksByPath.get(path)
    if (!shared || chunk === shared || !needs(chunk, shared, chunksByPath)) continue
    addresses[path] = `${address.replace(names.get(chunk), names.get(shared))} ${address}`
  }
  return addresses
}
