/** The picture in a file, turned the right way up; null when this browser can't show its format. */
export async function openPhoto(file: File): Promise<HTMLImageElement | null> {
  const photo = new Image()
  photo.src = URL.createObjectURL(file)
  try {
    await photo.decode()
    return photo
  } catch {
    URL.revokeObjectURL(photo.src)
    return null
  }
}
