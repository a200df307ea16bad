import type { Api } from '../../../api/Api'
import type { Done } from '../../../api/types'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { type TransferEvents, useFileTransfer } from '../../../platform/fileTransfer/index.node'
import { tellOfLostFiles } from '../../../ui/upload/awaitedFiles'
import { UploadManager } from '../../../ui/upload/UploadManager'
import { attachFiles } from './attachFiles'
import { readAddress } from './readAddress'

const settle = async () => {
  for (let turn = 0; turn < 6; turn += 1) await new Promise((resolve) => setImmediate(resolve))
}

const pick = (name: string) => ({ uri: name, name, type: 'text/plain', size: 5 })

function start() {
  const client = new TaskClient({
    PROJECT_BOARD_ITEM: { item: { type: 'attachment', projectBoardId: 'wall' } },
  })
  client.takeSent()
  const getUploadLocation = ({ filename }: { filename: string }, done: Done) => {
    const refusal = { status: 400, body: { error: { code: 'FILESIZE_TOO_LARGE' } } }
    const place = { status: 200, body: { authorizedUrl: filename, url: `at:${filename}` } }
    setImmediate(() => done(filename === 'huge' ? refusal : place))
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getUploadLocation }) as unknown as Api
  const transfers = new Map<string, TransferEvents>()
  useFileTransfer(({ url }, events) => {
    transfers.set(url, events)
    return { abort: () => transfers.delete(url) }
  })
  const uploadManager = new UploadManager({ entityManager: client.entityManager })
  const item = client.get('PROJECT_BOARD_ITEM', 'item')
  return {
    item,
    end: async (name: string, status = 200) => {
      transfers.get(name)?.onEnd(status)
      await settle()
    },
    attach: async (files: Parameters<typeof attachFiles>[1]) => {
      attachFiles(item, files, { entityManager: client.entityManager, uploadManager })
      await settle()
    },
    getFiles: () => item.getAttachments().map(({ type, url }) => `${type} ${url}`),
    restart: async () => {
      uploadManager.destroy()
      tellOfLostFiles(
        client.entityManager,
        new UploadManager({ entityManager: client.entityManager }),
      )
      await settle()
      return alerts
    },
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
  const { attach, end, getFiles } = start()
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

test('the next start tells of the files that the app’s end has cut off, once, and removes their item', async () => {
  const { attach, end, item, restart } = start()
  await attach([pick('a')])
  await end('a')
  expect(await restart()).toEqual([])
  const other = start()
  await other.attach([pick('b'), pick('c')])
  const [alert, ...more] = await other.restart()
  expect(alert?.message).toMatch(/^b\nc\n\nThe app was closed/)
  expect([item.get('deleted'), other.item.get('deleted'), more]).toEqual([false, true, []])
  alerts.length = 0
  expect(await other.restart()).toEqual([])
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
