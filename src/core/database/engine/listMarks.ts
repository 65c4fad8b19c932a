import type { KeyedRecordName, Records } from '@/core/database/records'

type Marks = { readonly [Name in KeyedRecordName]?: readonly (keyof Records[Name] & string)[] }

const eventMarks = ['isMallEvent', 'isHomeEvent', 'isMyMallsHomeEvent'] as const

/** Types whose records are shared by several cached lists, with the mark for each list. */
const marks = {
  Offer: ['isMallOffer', 'isHomeOffer', 'isMyMallsHomeOffer'],
  Event: eventMarks,
  PremiumEvent: eventMarks,
} as const satisfies Marks

export const listMarks: { readonly [name: string]: readonly string[] | undefined } = marks
