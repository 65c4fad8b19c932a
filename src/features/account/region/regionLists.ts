/** The numbers of the master data's lists of places, from the widest to the narrowest. */
export const regionLists = { countries: 9, cities: 8, districts: 7, subDistricts: 19 } as const
