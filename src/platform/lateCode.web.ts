// Gives the browser the function that loads a file of code, which is changed below.
import 'expo'

type Runtime = { __loadBundleAsync: (address: string) => Promise<void> }

const runtime = globalThis as unknown as Runtime
const loadFile = runtime.__loadBundleAsync

/**
 * The build names several files where code needs what it shares with other late code. That comes first:
 * a module that runs without it stays broken.
 */
runtime.__loadBundleAsync = async addresses => {
  for (const address of addresses.split(' ')) await loadFile(address)
}
