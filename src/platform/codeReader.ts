/** Prepares the reading of codes in the camera's picture. Phones need no preparation. */
export async function prepareCodeReader(): Promise<void> {}
