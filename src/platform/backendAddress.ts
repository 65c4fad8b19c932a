import { type TurboModule, TurboModuleRegistry } from 'react-native'

interface SourceCode extends TurboModule {
  /** Null or a file if the code is built into the app. */
  getConstants(): { scriptURL: string | null }
}

/** The stand-in back ends run on the machine that serves the app's code to the phone. */
export function findBackend(port: string): string {
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL
  const host = /^https?:\/\/(\[.+?\]|[^:/]+)/.exec(script ?? '')?.[1] ?? 'localhost'
  return `http://${host}:${port}`
}
