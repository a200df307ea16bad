import { requireOptionalNativeModule } from 'expo'
import { Directory, File, FileMode, Paths } from 'expo-file-system'
import type { ClaimFiles, Files, WhenFilesFree } from './types'

export type * from './types'

/** The module in `modules/safe-files`. */
interface SafeFiles {
  replace(path: string, replacedPath: string): Promise<void>
}

const safeFiles = requireOptionalNativeModule<SafeFiles>('SafeFiles')

export const files: Files = {
  get documentDirectory() {
    return Paths.document.uri.replace(/\/+$/, '')
  },

  async exists(path) {
    return new File(path).exists
  },

  async readText(path) {
    const file = new File(path)
    try {
      return await file.text()
    } catch {
      // iOS reads no text at all from a file in which a crash has cut a character in two.
      return new TextDecoder().decode(await file.bytes())
    }
  },

  async writeText(path, text) {
    new File(path).write(text)
  },

  async appendText(path, text) {
    const file = new File(path)
    if (!file.exists) file.create()
    // Not `write` with `append`: on iOS a full disk would end the app there instead of failing.
    const handle = file.open(FileMode.Append)
    try {
      handle.writeBytes(new TextEncoder().encode(text))
    } finally {
      handle.close()
    }
  },

  async rename(path, newPath) {
    // Expo's own way first removes the file that is replaced, and doesn't wait for the disk.
    if (safeFiles) await safeFiles.replace(path, newPath)
    else await new File(path).move(new File(newPath), { overwrite: true })
  },

  async remove(path) {
    new File(path).delete()
  },

  async makeDirectory(path) {
    new Directory(path).create({ intermediates: true, idempotent: true })
  },

  async list(directory) {
    return new Directory(directory)
      .list()
      .filter((entry) => entry instanceof File)
      .map(({ name, size, lastModified }) => ({
        name,
        size,
        lastModified: String(lastModified),
      }))
  },
}

export const claimFiles: ClaimFiles = async () => true

export const whenFilesFree: WhenFilesFree = async () => {}
