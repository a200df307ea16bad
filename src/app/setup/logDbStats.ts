import { databaseDirectory } from '../../basics/disk/fileStorage'
import { log } from '../../log'
import { files } from '../../platform/files'

/** Notes how large each database file is, for those who read a crash report. */
export async function logDbStats(): Promise<void> {
  const directory = `${databaseDirectory()}/`
  log(`LogDBStats: Getting stats for directory '${directory}'`)
  try {
    for (const { name, size, lastModified } of await files.list(directory)) {
      const time = new Date(Number.parseInt(lastModified, 10)).toISOString()
      log(`LogDBStats: Found '${name}', size=${size}, lastModified=${time}`)
    }
  } catch (error) {
    log('LogDBStats: Error obtaining stats:', error)
  }
}
