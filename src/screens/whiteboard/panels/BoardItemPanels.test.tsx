import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import type { GestureResponderEvent } from 'react-native'
import type { Done } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import type { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { backButton } from '../../../platform/backButton/index.node'
import { openedUrls } from '../../../platform/openUrl/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { pressGuard } from '../../../ui/kit/press/skipDoublePress'
import { ScreenOnTop } from '../../../ui/kit/screen/ScreenOnTop'
import { DropTargets } from '../canvas/DropTargets'
import { DOUBLE_TAP } from '../canvas/useWhiteboardTouches'
import { WhiteboardContext } from '../canvas/WhiteboardContext'
import { WhiteboardSelection } from '../canvas/WhiteboardSelection'
import { BoardItemPanels } from './BoardItemPanels'

jest.useFakeTimers({ doNotFake: ['performance'] })

type Attributes = Partial<ProjectBoardItemAttributes>

/** The panels of a whiteboard that has these items. */
function open(items: Record<string, Attributes>, permissionGroup = 'DEFAULT') {
  const entries = Object.entries(items).map(([id, item]) => [
    id,
    { type: 'note', projectBoardId: 'wall', ...item },
  ])
  const client = new TaskClient({
    PROJECT_BOARD: { wall: { members: [{ _id: 'm', userId: 'me', permissionGroup }] } },
    PROJECT_BOARD_ITEM: Object.fromEntries(entries),
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  client.takeSent()
  const selection = new WhiteboardSelection()
  const value = {
    board: client.get('PROJECT_BOARD', 'wall') as ProjectBoardModel,
    selection,
    drops: new DropTargets(),
    getNode: () => null,
    getCenterOfViewport: () => ({ x: 0, y: 0 }),
    getNodes: () => [],
    isSeen: () => true,
    scrollTo: jest.fn(),
    open: jest.fn(),
  }
  const screenState = { isOnTop: true }
  render(
    <KitProvider>
      <WhiteboardContext value={value}>
        <ScreenOnTop value={() => screenState.isOnTop}>
          <BoardItemPanels />
        </ScreenOnTop>
      </WhiteboardContext>
    </KitProvider>,
  )
  return {
    client,
    screenState,
    selection,
    select: (id: string | null) => {
      act(() => selection.select(id))
      // The buttons leave a second tap to the item.
      act(() => jest.advanceTimersByTime(DOUBLE_TAP))
    },
    press: (label: string) => fireEvent.press(screen.getByLabelText(label)),
    getLabels: () =>
      within(screen.getByLabelText('Item'))
        .getAllByRole('button')
        .map((button) => button.props['aria-label'] ?? button.props.accessibilityLabel)
        .join(' '),
  }
}

const ALL = 'Notes Comments Pin Lock Delete'

test.each<[Attributes, string]>([
  [{ type: 'note', group: true }, `Like Edit ${ALL}`],
  [{ type: 'link' }, `Like Open ${ALL}`],
  [{ type: 'image' }, `Like Download ${ALL}`],
  [{ type: 'paper' }, `Like Open Edit ${ALL}`],
  [{ type: 'text' }, `Like Edit ${ALL}`],
  [{ type: 'annotation' }, `Like ${ALL}`],
  [{ type: 'section' }, `Like Style Edit ${ALL}`],
])('what can be done with %j', (attributes, expected) => {
  const { select, getLabels } = open({ item: attributes })
  select('item')
  expect(getLabels()).toBe(expected)
})

test('each button changes one thing, and a locked item only unlocks', () => {
  const { client, select, press } = open({ item: {} })
  select('item')
  for (const label of ['Like', 'Like', 'Pin', 'Lock', 'Pin', 'Delete', 'Lock']) press(label)
  const sent = client.takeSent() as [string, [string, unknown]][]
  expect(sent.map(([, [path, value]]) => [path, typeof value === 'object' || value])).toEqual([
    ['/reactions/_p0', true],
    ['/reactions/_p0', undefined],
    ['/pinned', true],
    ['/locked', true],
    ['/locked', false],
  ])
  // Somebody else takes the pin out.
  act(() => void client.get('PROJECT_BOARD_ITEM', 'item').set({ pinned: false }))
  press('Pin')
  expect(client.takeSent()).toEqual([['item', ['/pinned', true]]])
})

test('buttons that come up between two taps leave the second one to the item below', () => {
  const { client, selection, press } = open({ item: {} })
  act(() => selection.select('item'))
  press('Pin')
  expect(client.takeSent()).toEqual([])
  act(() => jest.advanceTimersByTime(DOUBLE_TAP))
  press('Pin')
  expect(client.takeSent()).toHaveLength(1)
})

test('an item is deleted once the user has said so', () => {
  const { client, selection, select, press } = open({ item: {} })
  for (const answer of ['No, keep item', 'Yes, delete item']) {
    select('item')
    press('Delete')
    expect(selection.id).toBeNull()
    expect(client.takeSent()).toEqual([])
    act(() => pressAlertButton(answer))
  }
  expect(client.takeSent()).toEqual([['item', ['/deleted', true]]])
})

test('a link and a file open once, however often they are asked for', () => {
  const url = 'https://a.test/'
  const file = { _id: 'photo', type: 'UPLOAD' }
  const { client, select, press } = open({
    link: { type: 'link', data: { url } },
    image: { type: 'image', attachments: [file as never] },
    other: { type: 'image', attachments: [file as never] },
  })
  select('link')
  press('Open')
  press('Open')
  expect(openedUrls.splice(0)).toEqual([url])

  const asked: Done[] = []
  client.entityManager.getAPI = () =>
    ({
      getDownloadLocation: (...[, , , done]: [string, string, string, Done]) => asked.push(done),
    }) as never
  const later = performance.now()
  for (const [index, id] of ['image', 'image', 'other'].entries()) {
    select(null)
    select(id)
    jest.spyOn(performance, 'now').mockReturnValueOnce(later + index * 5000)
    press('Download')
  }
  asked.forEach((done, index) => void done({ status: 200, body: { url: `${url}${index}` } }))
  expect(openedUrls.splice(0)).toEqual([`${url}1`, `${url}2`])
})

test('whoever has left the whiteboard hears no more of its file', () => {
  const { client, screenState, select, press } = open({
    image: { type: 'image', attachments: [{ _id: 'photo', type: 'UPLOAD' } as never] },
  })
  let answer: Done = () => {}
  const getDownloadLocation = (...[, , , done]: [string, string, string, Done]) => {
    answer = done
  }
  client.entityManager.getAPI = () => ({ getDownloadLocation }) as never
  select('image')
  press('Download')
  screenState.isOnTop = false
  answer({ status: 0, body: null })
  expect(alerts).toEqual([])
})

test('a double press on "Style" chooses nothing, and is no tap on the whiteboard', () => {
  const { select, press } = open({ item: {} })
  select('item')
  const touch = (timestamp: number) =>
    pressGuard.onStartShouldSetResponderCapture?.({
      nativeEvent: { pageX: 100, pageY: 300, timestamp },
    } as GestureResponderEvent)
  expect(touch(1000)).toBe(false)
  press('Style')
  expect(touch(1200)).toBe(true)
})

test('whoever may only read can like things, and is told so otherwise', () => {
  const { client, select, press } = open({ item: {} }, 'READ_ONLY')
  select('item')
  for (const label of ['Pin', 'Lock', 'Delete', 'Edit', 'Style']) {
    press(label)
    expect(alerts.pop()?.title).toBe('Sorry')
  }
  expect(client.takeSent()).toEqual([])
  press('Like')
  expect(client.takeSent()).toHaveLength(1)
})

test('an item that was selected straight after another one stays so without its buttons', () => {
  const { selection, select } = open({ a: {}, b: {} })
  select('a')
  act(() => void backButton.press())
  expect(selection.id).toBeNull()
  select('a')
  select('b')
  act(() => void backButton.press())
  expect(selection.id).toBe('b')
})
