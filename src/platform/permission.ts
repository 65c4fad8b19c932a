type Answer = { granted: boolean; canAskAgain: boolean }

/** "refused" just now, or "blocked": then the system's settings alone can change it. */
export type Access = 'granted' | 'refused' | 'blocked'

/** Asks for what the app may not use yet, as long as the system lets it ask. */
export async function askForAccess(
  check: () => Promise<Answer>,
  request: () => Promise<Answer>,
): Promise<Access> {
  const { granted, canAskAgain } = await check()
  if (granted) return 'granted'
  if (!canAskAgain) return 'blocked'
  return (await request()).granted ? 'granted' : 'refused'
}
