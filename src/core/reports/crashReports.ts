import { crashReporter } from '@/platform/crashReporter'
import { attempt } from './attempt'

/** The crash reporter, made safe: the app goes on even if the reporter itself fails. */
export const crashReports: Pick<typeof crashReporter, 'log' | 'recordError'> = {
  log: line => attempt(() => crashReporter.log(line)),
  recordError: (id, text) => attempt(() => crashReporter.recordError(id, text)),
}
