import { i18n } from './i18n'

/**
 * For texts that the phone keeps in one language: those that come after another one was chosen count as
 * lost, and take the place of no newer ones.
 */
export async function inOneLanguage<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  const { locale } = i18n
  const reply = await ask()
  if (i18n.locale !== locale) throw new Error('Another language was chosen meanwhile.')
  return reply
}
