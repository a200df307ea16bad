import type { Page } from 'playwright-core'

/** All text in the files that the app keeps in this browser. */
export const readFiles = (page: Page) =>
  page.evaluate(async () => {
    const resultOf = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result)
        request.onerror = () => reject(request.error)
      })
    const disk = await resultOf(indexedDB.open('files'))
    const chunks = disk.transaction('chunks').objectStore('chunks').getAll()
    return (await resultOf(chunks)).join('')
  })
