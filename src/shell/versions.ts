/** Compares only up to a part that is no number: a mistake in the version file must not lock users out. */
export function isOutdated(installed: string, required: string): boolean {
  const installedParts = installed.split('.').map(part => Number.parseInt(part, 10))
  const requiredParts = required.split('.').map(part => Number.parseInt(part, 10))
  for (const index of [0, 1, 2]) {
    const have = installedParts[index] ?? Number.NaN
    const need = requiredParts[index] ?? Number.NaN
    if (have !== need) return have < need
  }
  return false
}
