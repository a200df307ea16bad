/** The content of a file that is given by its address (`blob:`, `data:`) or as itself. */
export const readFile = async (file: string | Blob): Promise<Blob> =>
  typeof file === 'string' ? (await fetch(file)).blob() : file
