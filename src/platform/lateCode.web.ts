// Defines the function that loads a file of code, which is replaced below.
import 'expo'

type Runtime = { __loadBundleAsync: (address: string) => Promise<void> }

const runtime = globalThis as unknown as Runtime
const loadFile = runtime.__loadBundleAsync

/** Loads the files in the order of the build, as a module that runs without its imports stays broken. */
runtime.__loadBundleAsync = async addresses => {
  for (const address of addresses.split(' ')) await loadFile(address)
}
