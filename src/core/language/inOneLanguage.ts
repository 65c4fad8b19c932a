import { i18n } from './i18n'

/**
 * For texts that the phone stores in one language only. If the language has changed before they arrive, this
 * fails, so that they do not replace newer ones.
 */
export async function inOneLanguage<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  const { locale } = i18n
  const reply = await ask()
  if (i18n.locale !== locale) throw new Error('Another language was chosen meanwhile.')
  return reply
}
