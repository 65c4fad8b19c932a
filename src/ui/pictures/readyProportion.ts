/** The height by the width of a picture that need not be loaded first. Phones never tell at once. */
export const findReadyProportion = (_uri: string): number | undefined => undefined
