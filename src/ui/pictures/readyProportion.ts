/** Height divided by width, for a picture that is in memory already. Phones can't tell at once. */
export const findReadyProportion = (_uri: string): number | undefined => undefined
