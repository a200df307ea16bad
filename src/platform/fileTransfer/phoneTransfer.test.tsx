import { Platform } from 'react-native'
import type { FileTransfer, SendFile } from './types'

const mockDeleted: string[] = []

jest.mock('expo-application', () => ({ applicationId: 'app.tovra.client' }))
jest.mock('expo-file-system', () => ({
  Paths: { document: { uri: 'file:///data/user/0/app.tovra.client/files/' } },
  File: function MockFile(mockAddress: string) {
    return { delete: () => mockDeleted.push(mockAddress) }
  },
}))

const { sendFile } = jest.requireActual<{ sendFile: SendFile }>('./index.ts')

/** Takes a file at the pace of the test. */
class Request extends EventTarget {
  upload = new EventTarget() as XMLHttpRequestUpload
  status = 0
  onload = () => {}
  open() {}
  setRequestHeader() {}
  send() {
    request = this
  }
  abort() {
    this.dispatchEvent(new Event('loadend'))
  }
  tellProgress(loaded: number, total: number) {
    const event = Object.assign(new Event('progress'), { lengthComputable: true, loaded, total })
    this.upload.dispatchEvent(event)
  }
  answer(status: number) {
    this.status = status
    this.dispatchEvent(new Event('loadend'))
    this.onload()
  }
}

let request: Request
let ends: number[]

function begin(file: string, size = 10): void {
  const transfer: FileTransfer = { url: '', file, size, contentType: '', longestSilence: 60_000 }
  sendFile(transfer, { onProgress() {}, onEnd: (status) => ends.push(status) })
}

beforeEach(() => {
  ends = []
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockReturnValue()
  Object.assign(globalThis, { XMLHttpRequest: Request })
})

test('a photo that the phone has taken over has time to leave it, but not for ever', () => {
  begin('/cache/photo.jpg', 3_500_000)
  request.tellProgress(3_000_000, 3_500_000)
  jest.advanceTimersByTime(59_000)
  request.tellProgress(3_500_000, 3_500_000)
  jest.advanceTimersByTime(180_000)
  expect(ends).toEqual([])
  jest.advanceTimersByTime(300_000)
  expect(ends).toEqual([0])

  begin('/cache/photo.jpg', 3_500_000)
  request.tellProgress(3_000_000, 3_500_000)
  jest.advanceTimersByTime(61_000)
  expect(ends).toEqual([0, 0])
})

test('the copy of a picked file goes once it has arrived; a photo in the gallery and the app’s own files stay', () => {
  const copy = 'file:///data/user/0/app.tovra.client/cache/DocumentPicker/a%20b.pdf'
  const original = 'file:///storage/emulated/0/DCIM/1.jpg'
  const database = 'file:///data/user/0/app.tovra.client/files/db/STORE.db'
  for (const [file, status] of [
    [copy, 500],
    [original, 200],
    [database, 200],
    [copy, 200],
  ] as const) {
    begin(file)
    request.answer(status)
  }
  jest.replaceProperty(Platform, 'OS', 'ios')
  begin('/private/tmp/1 #2.jpg')
  request.answer(200)
  expect(mockDeleted).toEqual([copy, 'file:///private/tmp/1%20%232.jpg'])
  expect(ends).toEqual([500, 200, 200, 200, 200])
})
