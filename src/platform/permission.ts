type Answer = { granted: boolean; canAskAgain: boolean }

/** "blocked" means that it can only be changed in the system's settings. */
export type Access = 'granted' | 'refused' | 'blocked'

/**
 * Asks for a permission if the app does not have it, also if the system seems to refuse at once: Android only
 * notices while asking that its settings say "Ask every time" by now.
 */
export async function askForAccess(
  check: () => Promise<Answer>,
  request: () => Promise<Answer>,
): Promise<Access> {
  const { granted, canAskAgain } = await check()
  if (granted || (await request()).granted) return 'granted'
  return canAskAgain ? 'refused' : 'blocked'
}
