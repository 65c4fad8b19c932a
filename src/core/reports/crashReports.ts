import { crashReporter } from '@/platform/crashReporter'
import { attempt } from './attempt'

/** The washroom service wants its key in the address, which reports name. */
const withoutKey = (text: string) => text.replace(/\b(API_Key=)[^&\s"]*/gi, '$1***')

/** The crash reporter for the app's own work, which goes on when the reporter itself fails. */
export const crashReports: Pick<typeof crashReporter, 'log' | 'recordError'> = {
  log: line => attempt(() => crashReporter.log(withoutKey(line))),
  recordError: (id, text) => attempt(() => crashReporter.recordError(id, withoutKey(text))),
}
