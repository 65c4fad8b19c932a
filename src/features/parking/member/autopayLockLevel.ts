type Flag = number | string

/** What stands for a flag of the autopay service until it is known. */
export const UNKNOWN_SETTING = -1

/** How far the lock of a member goes who owes parking fees; 0 is none, 3 reaches the home page. */
export function getAutopayLockLevel(FA: Flag, FC: Flag, FM: Flag, PS: Flag): number {
  const flags = [FA, FC, FM, PS].map(flag => parseInt(String(flag), 10)).join()
  return { '1,1,1,1': 3, '1,1,0,1': 2, '1,0,0,1': 1 }[flags] ?? 0
}
