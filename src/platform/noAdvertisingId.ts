/** What the systems themselves answer for a person who lets nobody follow them. */
export const NO_ADVERTISING_ID = '00000000-0000-0000-0000-000000000000'
