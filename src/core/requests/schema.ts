// The release build takes of this library what stands here, and no more (scripts/smallLibraries.js).
export {
  array,
  custom,
  fallback,
  type GenericSchema,
  lazy,
  nullish,
  object,
  pipe,
  record,
  safeParse,
  transform,
  unknown,
} from 'valibot'
