/** Converts a picture to a JPEG that fits into a square. It is never enlarged. */
export async function fitPicture(uri: string, side: number): Promise<{ uri: string }> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const context = ImageManipulator.manipulate(uri)
  let picture = await context.renderAsync()
  const scale = side / Math.max(picture.width, picture.height)
  if (scale < 1) {
    const [width, height] = [picture.width, picture.height].map(length =>
      Math.round(length * scale),
    )
    picture.release()
    picture = await context.resize({ width, height }).renderAsync()
  }
  const file = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 1 })
  // Photos use a lot of memory, which the garbage collector does not know about.
  picture.release()
  context.release()
  return file
}
