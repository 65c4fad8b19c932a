/** The id that the systems return for a person who does not want to be tracked. */
export const NO_ADVERTISING_ID = '00000000-0000-0000-0000-000000000000'
