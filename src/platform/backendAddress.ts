import { type TurboModule, TurboModuleRegistry } from 'react-native'

interface SourceCode extends TurboModule {
  /** Null, or a file, where the code is part of the app. */
  getConstants(): { scriptURL: string | null }
}

/**
 * The address of the stand-in back ends as this device reaches it: on a phone the machine that
 * serves the app's code, which is the one where the back ends run.
 */
export function findBackend(port: string): string {
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL
  const host = /^https?:\/\/(\[.+?\]|[^:/]+)/.exec(script ?? '')?.[1] ?? 'localhost'
  return `http://${host}:${port}`
}
