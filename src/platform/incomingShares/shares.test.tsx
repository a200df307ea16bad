import type { IncomingShares } from './types'

/** A phone's disk, as the addresses of its files, and the share that the system hands over. */
const mockPhone = {
  files: [] as string[],
  payloads: [] as object[],
}

jest.mock('expo-application', () => ({ applicationId: 'app.tovra.client' }))
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string
    constructor(...parts: (string | Entry)[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/')
    }
    get exists() {
      return mockPhone.files.some((file) => file.startsWith(this.uri))
    }
    get size() {
      return this.exists ? 12 : 0
    }
    create() {}
    delete() {
      mockPhone.files = mockPhone.files.filter((file) => !file.startsWith(this.uri))
    }
    async move(folder: Entry) {
      this.delete()
      this.uri = `${folder.uri}/${this.uri.split('/').pop()}`
      mockPhone.files.push(this.uri)
    }
  }
  return { File: Entry, Directory: Entry, Paths: { cache: 'file:///cache' } }
})
jest.mock('expo-sharing', () => ({
  getSharedPayloads: () => mockPhone.payloads,
  getResolvedSharedPayloadsAsync: async () => mockPhone.payloads,
  clearSharedPayloads() {
    mockPhone.payloads = []
    mockPhone.files = mockPhone.files.filter((file) => !file.includes('/expo-sharing/'))
  },
}))

/** The module as a new process has it. */
function startProcess(): IncomingShares {
  jest.resetModules()
  return jest.requireActual<{ incomingShares: IncomingShares }>('./index.android.ts').incomingShares
}

test('a share is given once, and its files stay until the process has ended', async () => {
  const contentUri = 'file:///cache/expo-sharing/1/plan.txt'
  const value = 'content://docs/1'
  mockPhone.files = [contentUri]
  mockPhone.payloads = [{ value, shareType: 'text', contentUri, originalName: 'plan.txt' }]
  const shares = startProcess()
  const share = await shares.getInitialShare()
  expect(share).toMatchObject({ shareType: 'FILE', data: [{ name: 'plan.txt', size: 12 }] })
  // The views have gone, and come again.
  expect(await shares.getInitialShare()).toBeNull()
  expect(mockPhone.files).toEqual([share?.data[0]?.uri])

  expect(await startProcess().getInitialShare()).toBeNull()
  expect(mockPhone.files).toEqual([])
})
