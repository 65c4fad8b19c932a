type Answer = { granted: boolean; canAskAgain: boolean }

/** "blocked" means that it can only be changed in the system's settings. */
export type Access = 'granted' | 'refused' | 'blocked'

/** Asks for a permission if the app does not have it and the system still allows asking. */
export async function askForAccess(
  check: () => Promise<Answer>,
  request: () => Promise<Answer>,
): Promise<Access> {
  const { granted, canAskAgain } = await check()
  if (granted) return 'granted'
  if (!canAskAgain) return 'blocked'
  return (await request()).granted ? 'granted' : 'refused'
}
