import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { Types } from '../../../models/whiteboards/whiteboardItemAttributes'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { createContent } from '../../../text/richText/draftContent'
import { textToDraft } from '../../../text/richText/rteToDraft'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { keepTyped } from '../../../ui/richtext/typedAhead'
import { touch } from '../../../ui/testing/touch'
import { WhiteboardContext } from '../canvas/WhiteboardContext'
import { BoardItemEditor, hasMainInput } from './BoardItemEditor'

jest.mock('../../../ui/richtext/typedAhead')

function open(attributes: object, children: Record<string, object> = {}) {
  const client = new TaskClient({
    PROJECT_BOARD: { wall: { members: [{ userId: 'me', permissionGroup: 'DEFAULT' }] } },
    PROJECT_BOARD_ITEM: {
      item: { projectBoardId: 'wall', name: 'Paint', ...attributes },
      ...children,
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  client.takeSent()
  const item = client.get('PROJECT_BOARD_ITEM', 'item')
  const onClose = jest.fn()
  const scrollTo = jest.fn()
  const board = { getNode: () => null, getNodes: () => [], isSeen: () => false, scrollTo }
  const draw = () =>
    render(
      <KitProvider>
        <WhiteboardContext value={board as never}>
          <BoardItemEditor item={item} onClose={onClose} />
        </WhiteboardContext>
      </KitProvider>,
    )
  draw()
  return {
    client,
    item,
    board: client.get('PROJECT_BOARD', 'wall'),
    onClose,
    scrollTo,
    openAgain() {
      screen.unmount()
      draw()
    },
    write: (label: string, text: string) =>
      fireEvent.changeText(screen.getByLabelText(label), text),
    press: (label: string) => fireEvent.press(screen.getByText(label)),
    getSent: () => client.takeSent() as [string, [string, unknown]][],
  }
}

const TITLE = 'Tap here to enter text...'

test('a note is written once, and only with "Done"', () => {
  const first = open({ type: 'note' })
  first.press('Done')
  expect(first.getSent()).toEqual([])
  const second = open({ type: 'note' })
  second.write(TITLE, 'Oak')
  second.press('Cancel')
  second.press('Done')
  expect([second.getSent(), second.onClose.mock.calls.length]).toEqual([[], 1])
  const third = open({ type: 'note' })
  third.write(TITLE, 'Oak')
  third.press('Done')
  const text = { blocks: [expect.objectContaining({ text: 'Oak' })] }
  expect(third.getSent()).toEqual([['item', ['/text', expect.objectContaining(text)]]])
})

test('what is taken out of a collection comes into view', () => {
  const size = { width: 280, height: 180 }
  const note = { projectBoardId: 'wall', type: 'note', parentId: 'item', ...size }
  const position = { x: 40, y: 60 }
  const collection = { type: 'note', group: true, position, ...size }
  const { press, scrollTo } = open(collection, { a: note, b: note })
  press('Remove Note From Collection')
  expect(scrollTo).toHaveBeenCalledWith({ ...position, ...size }, undefined)
})

test.each(Object.values(Types))(
  'what is typed before the editor of a "%s" has opened is kept only for a field that takes it',
  (type) => {
    jest.mocked(keepTyped).mockClear()
    const { item } = open({ type })
    expect(hasMainInput(item)).toBe(jest.mocked(keepTyped).mock.calls.length > 0)
  },
)

const leaveApp = () => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls)
    listener('background')
}

const saying = (text: string) =>
  expect.objectContaining({ blocks: [expect.objectContaining({ text })] })

test.each([
  ['Done', []],
  ['Cancel', [['item', ['/text', saying('Paint')]]]],
])('a text is stored when the app is left, and whoever comes back presses "%s"', (way, changes) => {
  const { write, press, getSent } = open({ type: 'text' })
  write('Text', 'Oak')
  leaveApp()
  expect(getSent()).toEqual([['item', ['/text', saying('Oak')]]])
  press(way)
  expect(getSent()).toEqual(changes)
})

test('whoever cancels a text brings back what others have written since it was opened', () => {
  const { item, write, press, getSent } = open({ type: 'text' })
  write('Text', 'Oak')
  leaveApp()
  act(() => void item.set({ text: textToDraft('Elm') }))
  write('Text', 'Oak and ash')
  leaveApp()
  getSent()
  press('Cancel')
  expect(getSent()).toEqual([['item', ['/text', saying('Elm')]]])
})

test.each([
  ['note', TITLE, 'Cancel'],
  ['text', 'Text', 'Cancel'],
  ['section', 'Description', 'Close'],
  ['flowchart', 'Text', 'Close'],
  ['list', 'Add new item here', 'Close'],
] as const)(
  'what is written on a %s outlives its editor until it is given up',
  (type, label, way) => {
    const { openAgain, write, press, getSent } = open({ type })
    const isShown = () => JSON.stringify(screen.toJSON()).includes('Oak')
    write(label, 'Oak')
    openAgain()
    expect(isShown()).toBe(true)
    press(way)
    if (way === 'Close') act(() => pressAlertButton('Discard Changes'))
    openAgain()
    expect([isShown(), getSent()]).toEqual([false, []])
  },
)

test('what others have written since a note was opened stays beside the words that are saved', () => {
  const { item, write, press, getSent } = open({ type: 'note', text: textToDraft('Paint') })
  write(TITLE, 'Paint\nOak')
  act(
    () =>
      void item.set({
        text: createContent([...textToDraft('Paint').blocks, ...textToDraft('Elm').blocks]),
      }),
  )
  press('Done')
  const blocks = ['Paint', 'Elm', 'Oak'].map((text) => expect.objectContaining({ text }))
  expect(getSent()).toEqual([['item', ['/text', expect.objectContaining({ blocks })]]])
})

test('a description is stored as it was typed, and left alone otherwise', () => {
  const { write, press, getSent } = open({ type: 'section' })
  write('Description', ' wide ')
  press('Done')
  expect(getSent()).toEqual([['item', ['/description', ' wide ']]])
})

test('a name of two lines keeps its words apart in a field of one, and its lines unless it is changed', () => {
  const entry = {
    type: 'list_item',
    parentId: 'item',
    projectBoardId: 'wall',
    name: 'Door\nhandle',
  }
  const { press, getSent } = open({ type: 'list' }, { a: entry })
  expect(screen.getByLabelText('Item 1').props.value).toBe('Door handle')
  press('Done')
  expect(getSent()).toEqual([])
})

test('a double press takes one entry from a list, not the next one too', () => {
  const entry = { type: 'list_item', parentId: 'item', projectBoardId: 'wall' }
  const entries = {
    a: { ...entry, name: 'A' },
    b: { ...entry, name: 'B' },
    c: { ...entry, name: 'C' },
  }
  const { press, getSent } = open({ type: 'list' }, entries)
  const remove = () => touch(screen.getByLabelText('Delete item 1'))
  remove()
  remove()
  press('Done')
  expect(getSent()).toEqual([['a', ['/deleted', true]]])
})

test('an entry that is its writer’s to delete stays in the list', () => {
  const entry = { type: 'list_item', parentId: 'item', projectBoardId: 'wall', name: 'A' }
  const entries = { a: { ...entry, createdBy: 'ann' }, b: { ...entry, createdBy: 'me' } }
  const { board, press, getSent } = open({ type: 'list' }, entries)
  const name = 'projectBoard/projectBoardItem/update/deleted'
  act(() => void board.set({ permissions: { [name]: { value: 'CREATED_BY' } } }))
  for (const at of [2, 1]) fireEvent.press(screen.getByLabelText(`Delete item ${at}`))
  expect(alerts.splice(0).map(({ title }) => title)).toEqual(['Sorry'])
  press('Done')
  expect(getSent()).toEqual([['b', ['/deleted', true]]])
})

async function expectOffer(message: string): Promise<void> {
  const offer = { title: 'Somebody has deleted this item.', message }
  await waitFor(() => expect(alerts).toMatchObject([offer]))
  act(() => pressAlertButton('Discard'))
}

test.each([
  ['note', TITLE],
  ['list', 'Add new item here'],
] as const)(
  'whoever writes on a %s that somebody deletes is told at the end, and can copy their words',
  async (type, label) => {
    const { item, write, press, getSent, onClose } = open({ type })
    write(label, 'Oak')
    act(() => void item.set({ deleted: true }))
    press('Done')
    expect(getSent()).toEqual([])
    expect(onClose).toHaveBeenCalled()
    await expectOffer('Oak')
  },
)

test('whoever writes the title of a collection that somebody deletes can copy their words', async () => {
  const child = { type: 'note', parentId: 'item', projectBoardId: 'wall' }
  const { item, client, write, getSent, onClose } = open({ type: 'note', group: true }, { child })
  write(TITLE, 'Oak')
  act(() => {
    item.set({ deleted: true })
    client.get('PROJECT_BOARD_ITEM', 'child').set({ deleted: true })
  })
  expect([getSent(), onClose.mock.calls.length]).toEqual([[], 1])
  await expectOffer('Oak')
})

test('whoever loses the right while they write is told, sends nothing, and keeps what they wrote', () => {
  const { board, write, press, getSent, onClose } = open({ type: 'note' })
  write(TITLE, 'Oak')
  const member = { userId: 'me', permissionGroup: 'READ_ONLY' }
  act(() => void board.set({ members: [member] } as never))
  press('Done')
  expect([getSent(), alerts.pop()?.title]).toEqual([[], 'Sorry'])
  expect(onClose).not.toHaveBeenCalled()
  press('Done')
  act(() => pressAlertButton('Discard Changes'))
  expect([getSent(), onClose.mock.calls.length]).toEqual([[], 1])
})
