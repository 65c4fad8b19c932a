/** Makes ready what reads codes in the camera's picture. A phone's system does it by itself. */
export async function prepareCodeReader(): Promise<void> {}
