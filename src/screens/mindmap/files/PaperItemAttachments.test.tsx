import { act, fireEvent, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import type { Api } from '../../../api/Api'
import type { Done } from '../../../api/types'
import type { AttachmentRecord } from '../../../models/attributeTypes'
import { alerts } from '../../../platform/alerts/index.node'
import { useFileTransfer as takeFilesWith } from '../../../platform/fileTransfer/index.node'
import { openTab } from '../testing/openTab'
import { PaperItemAttachments } from './PaperItemAttachments'

const file = (_id: string, more: Partial<AttachmentRecord> = {}): AttachmentRecord => ({
  _id,
  type: 'UPLOAD',
  filename: _id,
  addedBy: 'ann',
  addedAt: '2024-05-01T10:00:00.000Z',
  ...more,
})

const listRows = () =>
  screen.queryAllByText(/^(?:[abc]|https:.*)$/).map(({ props }) => props.children)

test('links show their address; photos of the image search aren’t listed', () => {
  const photo = file('photo', { type: 'UNSPLASH' })
  const link = file('Windows', { type: 'LINK', url: 'https://a.test/' })
  const { item } = openTab(PaperItemAttachments, { branch: { attachments: [photo, link] } })
  expect(listRows()).toEqual(['https://a.test/'])
  act(() => void item.set('attachments', [photo]))
  expect(screen.getByText(/Attach documents, images/)).toBeTruthy()
})

test('of several files those that arrive are attached together; the others stay until given up', async () => {
  const { client, uploadManager } = openTab(PaperItemAttachments, {})
  const getUploadLocation = ({ filename }: { filename: string }, done: Done) => {
    setImmediate(() =>
      done({ status: 200, body: { authorizedUrl: filename, url: `at:${filename}` } }),
    )
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getUploadLocation }) as unknown as Api
  takeFilesWith(({ url }, { onEnd }) => {
    setImmediate(() => onEnd(url === 'b' ? 500 : 200))
    return { abort() {} }
  })
  await act(async () => {
    for (const name of ['a', 'b', 'c']) {
      const upload = { file: { name, uri: name, size: 3 }, entityType: 'PAPER_ITEM' }
      uploadManager.queueEntityAttachmentUpload({ ...upload, entityId: 'branch' })
    }
    await new Promise((done) => setTimeout(done, 50))
  })
  takeFilesWith()
  expect(client.takeSent()).toEqual([
    [
      'branch',
      ['/attachments/_p0', expect.objectContaining({ filename: 'a', url: 'at:a', type: 'UPLOAD' })],
      ['/attachments/_p0', expect.objectContaining({ filename: 'c', url: 'at:c', type: 'UPLOAD' })],
    ],
  ])
  expect(listRows()).toEqual(['a', 'c', 'b'])
  expect(screen.getByText('Failed')).toBeTruthy()
  fireEvent.press(screen.getByRole('button', { name: 'Cancel upload' }))
  expect(listRows()).toEqual(['a', 'c'])
})

test.each(['leave', 'cover'] as const)(
  'whoever goes elsewhere gives up the picture for a cover (%s)',
  async (go) => {
    alerts.length = 0
    const files = { branch: { attachments: [file('a.png')] } }
    const { client, [go]: goElsewhere } = openTab(PaperItemAttachments, files)
    let answer: Done = () => {}
    const getDownloadLocation = (...[, , , done]: [unknown, unknown, unknown, Done]) => {
      answer = done
    }
    client.entityManager.getAPI = () => ({ getDownloadLocation }) as unknown as Api
    // A menu opens once it knows where its button is.
    const measure = jest.spyOn(View.prototype as unknown as View, 'measureInWindow')
    measure.mockImplementation((take) => take(0, 0, 48, 48))
    fireEvent.press(screen.getByRole('button', { name: 'More options' }))
    fireEvent.press(screen.getByText('Make Cover'))
    expect(screen.queryByLabelText('Make Cover')).not.toBeNull()
    await act(async () => goElsewhere())
    expect(screen.queryByLabelText('Make Cover')).toBeNull()
    await act(async () => answer({ status: 0, body: null }))
    expect(alerts).toEqual([])
  },
)
