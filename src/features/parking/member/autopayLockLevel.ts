type Flag = number | string

/** The value of a flag of the autopay service that is not known. */
export const UNKNOWN_SETTING = -1

/** How much a member with unpaid parking fees is locked out: 0 not at all, 3 even on the home page. */
export function getAutopayLockLevel(FA: Flag, FC: Flag, FM: Flag, PS: Flag): number {
  const flags = [FA, FC, FM, PS].map(flag => parseInt(String(flag), 10)).join()
  return { '1,1,1,1': 3, '1,1,0,1': 2, '1,0,0,1': 1 }[flags] ?? 0
}
