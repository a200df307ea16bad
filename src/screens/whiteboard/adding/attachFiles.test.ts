import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { useFileTransfer } from '../../../platform/fileTransfer/index.node'
import { UploadClient } from '../../../ui/upload/testing/UploadClient'
import { attachFiles } from './attachFiles'
import { readAddress } from './readAddress'

const pick = (name: string) => ({ uri: name, name, type: 'text/plain', size: 5 })

function start() {
  const client = new UploadClient({
    PROJECT_BOARD_ITEM: { item: { type: 'attachment', projectBoardId: 'wall' } },
  })
  const item = client.get('PROJECT_BOARD_ITEM', 'item')
  return {
    item,
    end: (name: string, status?: number) => client.end(name, status),
    settle: () => client.settle(),
    attach: async (files: Parameters<typeof attachFiles>[1]) => {
      attachFiles(item, files, client)
      await client.settle()
    },
    getFiles: () => item.getAttachments().map(({ type, url }) => `${type} ${url}`),
    countSent: () => client.takeSent().length,
  }
}

afterEach(() => useFileTransfer())

test('files join their item together, in the order in which they were picked', async () => {
  const { attach, end, getFiles, countSent, item } = start()
  await attach([pick('a'), pick('b')])
  await end('b')
  expect(getFiles()).toEqual([])
  await end('a')
  expect(getFiles()).toEqual(['UPLOAD at:a', 'UPLOAD at:b'])
  expect(countSent()).toBe(1)
  expect(item.getCover()).not.toHaveProperty('_details')
})

test('a file that fails can be sent again, alone', async () => {
  const { attach, end, settle, getFiles } = start()
  await attach([pick('a'), pick('b')])
  await end('a', 500)
  await end('b')
  expect(alerts.at(-1)?.title).toBe('Upload failed')
  pressAlertButton('RETRY')
  await settle()
  await end('a')
  expect(getFiles()).toEqual(['UPLOAD at:b', 'UPLOAD at:a'])
  expect(alerts).toEqual([])
})

test('an item goes when its only file is given up; of a deleted one nothing is asked', async () => {
  const { attach, end, item } = start()
  await attach([pick('a')])
  await end('a', 500)
  expect(item.get('deleted')).toBe(false)
  pressAlertButton('CANCEL')
  expect(item.get('deleted')).toBe(true)

  const other = start()
  await other.attach([pick('b')])
  other.item.set({ deleted: true })
  await other.end('b', 500)
  expect(alerts).toEqual([])
})

test('an item goes when its file is too large, but not one that has another', async () => {
  const { attach, end, item } = start()
  await attach([pick('a'), pick('huge')])
  await end('a')
  expect(item.getAttachments()).toHaveLength(1)

  const other = start()
  await other.attach([pick('huge')])
  expect([item.get('deleted'), other.item.get('deleted')]).toEqual([false, true])
  // The service has told of it itself.
  expect(alerts).toEqual([])
})

test('a photo of the web is there at once', async () => {
  const { attach, getFiles } = start()
  const urls = { regular: 'https://p/large', thumb: 'https://p/small' }
  await attach([{ id: 'p', urls, alt_description: null } as never])
  expect(getFiles()).toEqual(['UNSPLASH https://p/large'])
})

test.each([
  [' https://tovra.test/a?b=c ', 'https://tovra.test/a?b=c'],
  ['//tovra.test', 'https://tovra.test'],
  ['mailto:mia@tovra.test', 'mailto:mia@tovra.test'],
  ['tovra.test', null],
  ['https://', null],
  ['javascript:alert(1)', null],
  ['intent://x', null],
])('the address %j is %j', (text, expected) => expect(readAddress(text)).toBe(expected))

test('an address that is too long to be kept is none', () => {
  expect(readAddress(`https://a.test/${'a'.repeat(8000)}`)).toBeNull()
})
