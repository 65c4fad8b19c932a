// Defines the function that loads a file of code, which is replaced below.
import 'expo'

type Runtime = { __loadBundleAsync: (address: string) => Promise<void> }

const runtime = globalThis as unknown as Runtime
const loadFile = runtime.__loadBundleAsync

/**
 * If late code shares modules with other late code, the build names several files, the shared one first. They
 * must be loaded in this order: a module that runs without its imports stays broken.
 */
runtime.__loadBundleAsync = async addresses => {
  for (const address of addresses.split(' ')) await loadFile(address)
}
