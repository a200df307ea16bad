import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import type { ApiResponse, Done } from '../../../api/types'
import { EventBus } from '../../../basics/eventBus'
import type { DiscussionAttachment } from '../../../models/chats/discussionAttributes'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { openedUrls } from '../../../platform/openUrl/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { createChat } from '../testing/createChat'
import { DiscussionAttachmentsTab } from './DiscussionAttachmentsTab'
import { DiscussionMessageAttachments } from './DiscussionMessageAttachments'

const file = (_id: string, more: Partial<DiscussionAttachment> = {}): DiscussionAttachment => ({
  _id,
  type: 'UPLOAD',
  filename: _id,
  addedBy: 'me',
  addedAt: '2024-05-01T10:00:00.000Z',
  thumbnailUrl: null,
  ...more,
})

const PICTURE = 'https://files.test/small?Expires=9999999999'

/** `asked` notes whose small pictures the service was asked for; it has none before `finish`. */
function openChat(attachments: DiscussionAttachment[]) {
  EventBus.trigger('loggedOut', false)
  const client = createChat({}, { attachments })
  const asked: string[] = []
  let thumbnail: ApiResponse = { status: 404, body: null }
  client.entityManager.getAPI = () =>
    ({
      getEntityAttachmentThumbnailUrl: (_type: string, _id: string, file: string, done: Done) => {
        asked.push(file)
        done(thumbnail)
      },
      getDownloadLocation: (_type: string, _id: string, file: string, done: Done) =>
        done({ status: 200, body: { url: `https://files.test/${file}` } }),
    }) as never
  return {
    client,
    chat: client.get('DISCUSSION', 'chat'),
    asked: () => asked.splice(0),
    finish: () => {
      thumbnail = { status: 200, body: { thumbnailDownloadUrl: PICTURE } }
    },
  }
}

test('a picture of a file is asked for until there is one, and then kept', () => {
  const { chat, asked, finish } = openChat([file('new.png'), file('plan.pdf')])
  const draw = () =>
    render(
      <KitProvider>
        <DiscussionMessageAttachments
          attachmentIds={['new.png', 'plan.pdf', 'gone.png']}
          discussion={chat}
        />
      </KitProvider>,
    )
  const hasBadge = () => screen.queryAllByText(/^\.p/, { includeHiddenElements: true }).length > 0
  const { unmount } = draw()
  expect(hasBadge()).toBe(true)
  expect(asked()).toEqual(['new.png', 'plan.pdf'])

  finish()
  act(() => void chat.set('attachments', [...chat.get('attachments'), file('more.pdf')]))
  expect(asked()).toEqual(['new.png', 'plan.pdf'])
  expect(hasBadge()).toBe(false)
  act(() => void chat.set('attachments', chat.get('attachments').slice(0, 2)))
  unmount()
  draw()
  expect(hasBadge()).toBe(false)
  expect(asked()).toEqual([])

  fireEvent.press(screen.getByRole('button', { name: 'plan.pdf' }))
  expect(openedUrls).toEqual(['https://files.test/plan.pdf'])
  act(() => void chat.set('attachments', []))
  expect(screen.queryByRole('button')).toBeNull()
})

test.each([
  ['photo.webp', null, 56],
  ['photo.webp', 'https://files.test/small', 320],
  ['photo.png', null, 320],
])(
  '%s with a picture at %s begins %d high, and any picture is shown large',
  (name, thumbnailUrl, height) => {
    const { chat, finish } = openChat([file(name, { thumbnailUrl })])
    render(
      <KitProvider>
        <DiscussionMessageAttachments attachmentIds={[name]} discussion={chat} />
      </KitProvider>,
    )
    const getHeight = () =>
      StyleSheet.flatten(screen.getByRole('button', { name }).props.style).height
    expect(getHeight()).toBe(height)
    finish()
    act(() => void chat.set('attachments', [...chat.get('attachments'), file('more.txt')]))
    expect(getHeight()).toBe(320)
  },
)

test('the newest file comes first; only who has added one can delete it', () => {
  const { client, chat } = openChat([
    file('old'),
    file('new', { addedBy: 'ann', addedAt: '2024-05-02T10:00:00.000Z' }),
  ])
  render(
    <KitProvider>
      <DiscussionAttachmentsTab discussion={chat} />
    </KitProvider>,
  )
  const getNames = () => screen.queryAllByText(/^(old|new)/).map(({ props }) => props.children)
  const pressDelete = (index: number) => {
    const button = screen.getAllByRole('button', { name: 'Delete attachment' })[index]
    if (button) fireEvent.press(button)
  }
  expect(getNames()).toEqual(['new', 'old'])
  expect(screen.getByText(/By Ann, /)).toBeTruthy()
  pressDelete(0)
  expect(alerts.at(-1)).toEqual({ title: 'The app does not have the required permissions.' })

  pressDelete(1)
  act(() => pressAlertButton('Yes'))
  expect(client.takeSent()).toEqual([['chat', ['/attachments/_p0', undefined]]])
  expect(getNames()).toEqual(['new'])
  const newest = file('newest', { addedAt: '2024-05-03T10:00:00.000Z' })
  act(() => void chat.set('attachments', [...chat.get('attachments'), newest]))
  expect(getNames()).toEqual(['newest', 'new'])
})
