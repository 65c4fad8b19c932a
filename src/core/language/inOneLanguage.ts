import { i18n } from './i18n'

/** For texts that are stored in one language only. Fails if the language has changed before they arrive. */
export async function inOneLanguage<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  const { locale } = i18n
  const reply = await ask()
  if (i18n.locale !== locale) throw new Error('Another language was chosen meanwhile.')
  return reply
}
