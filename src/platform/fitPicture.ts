/** Converts a picture to a JPEG that fits into a square. It is never enlarged. */
export async function fitPicture(uri: string, side: number): Promise<{ uri: string }> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const context = ImageManipulator.manipulate(uri, { maxWidth: side, maxHeight: side })
  const picture = await context.renderAsync()
  const file = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 1 })
  // Photos use a lot of memory, which the garbage collector does not know about.
  picture.release()
  context.release()
  return file
}
