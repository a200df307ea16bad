import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import type { Api } from '../../api/Api'
import type { ApiResponse, Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import { addCollections } from '../../models/collections'
import { TaskClient } from '../../models/testing/TaskClient'
import { useForceRender } from '../base/useForceRender'
import { KitProvider } from '../kit/KitProvider'
import { TaskGroupPicker } from '../taskForm/TaskGroupPicker'
import { defaultTheme } from '../theme/defaultTheme'
import { GroupPicker } from './GroupPicker'
import { LinkPaperPicker } from './LinkPaperPicker'
import { Picker } from './Picker'
import { ProjectPicker, type ProjectPickerProps } from './ProjectPicker'

let store: EntityManager

const hold = (type: EntityType, attributes: object) => {
  const collection = store.getCollection(type)
  collection.add(collection.build(attributes))
}

beforeEach(() => {
  store = new EntityManager({ service: null as never, outboundMessageManager: null as never })
  addCollections(store)
  hold('USER', { _id: 'me' })
  store.user = store.getCollection('USER').get('me') ?? null
  appInstance.controller = { entityManager: store } as never
})

const hasOption = (name: string) => screen.queryByRole('option', { name }) !== null

const listOffered = (names: string[]) => names.filter(hasOption)

test('an open list of categories follows what happens to them', () => {
  hold('GROUP', { _id: 'top', name: 'Top', projectId: 'board', listPosition: 0 })
  hold('GROUP', { _id: 'sub', name: 'Sub', projectId: 'board', parentId: 'top' })
  hold('GROUP', { _id: 'last', name: 'Last', projectId: 'board', listPosition: 1 })
  render(
    <KitProvider>
      <GroupPicker label="Category" projectId="board" selectedValue="sub" theme={defaultTheme} />
    </KitProvider>,
  )
  fireEvent.press(screen.getByRole('combobox'))
  const names = ['None', 'Top', 'Sub', 'Last']
  expect(listOffered(names)).toEqual(names)
  const groups = store.getCollection('GROUP')
  act(() => void groups.get('last')?.set('projectId', 'other'))
  expect(listOffered(names)).toEqual(['None', 'Top', 'Sub'])
  act(() => void groups.get('top')?.set('archived', true))
  expect(listOffered(names)).toEqual(['None'])
  expect(screen.getByText('No category')).toBeTruthy()
})

test.each<[string, (props: { projectId: string }) => ReactNode]>([
  ['a category', (props) => <GroupPicker label="Category" theme={defaultTheme} {...props} />],
  ['the category of a new task', (props) => <NewTaskCategory {...props} />],
])('the list for %s fetches those that the device lacks', async (_, Chooser) => {
  store = new TaskClient().entityManager
  appInstance.controller = { entityManager: store } as never
  hold('PROJECT', { _id: 'board', name: 'Garden' })
  hold('GROUP', { _id: 'held', name: 'Held', projectId: 'board', listPosition: 0 })
  const answers: Done[] = []
  const getEntity = (_request: object, done: Done) => {
    answers.push(done)
    return { abort() {} }
  }
  store.getAPI = () => ({ getEntity }) as unknown as Api
  render(
    <KitProvider>
      <Chooser projectId="board" />
    </KitProvider>,
  )
  const answer = (response: ApiResponse) => act(async () => answers.at(-1)?.(response))
  const row = screen.getByRole('combobox')
  expect(answers).toHaveLength(0)
  fireEvent.press(row)
  expect([answers.length, hasOption('Held')]).toEqual([1, true])
  await answer({ status: 0, body: null })
  fireEvent.press(screen.getByText('Try again'))
  const group = { _id: 'new', name: 'New', projectId: 'board', listPosition: 1 }
  await answer({
    status: 200,
    body: { projects: [{ _id: 'board', name: 'Garden' }], groups: [group] },
  })
  expect([hasOption('Held'), hasOption('New')]).toEqual([true, true])
  expect(store.getCollection('PROJECT').get('board')?.loaded).toBe(true)
  expect(answers).toHaveLength(2)
})

/** As the rows for new tasks of a mind map draw it. */
function NewTaskCategory({ projectId }: { projectId: string }) {
  const groups = store.getCollection('GROUP')
  useForceRender(groups, 'add')
  const props = { value: null, onChangeValue() {}, projectId }
  return <TaskGroupPicker groups={groups.models} {...props} />
}

test('an open list closes for good when it is barred', () => {
  const draw = (enabled: boolean) => (
    <KitProvider>
      <Picker label="Size" enabled={enabled} items={[{ label: 'Large', value: 1 }]} />
    </KitProvider>
  )
  const { rerender } = render(draw(true))
  fireEvent.press(screen.getByRole('combobox'))
  expect(hasOption('Large')).toBe(true)
  rerender(draw(false))
  rerender(draw(true))
  expect(hasOption('Large')).toBe(false)
})

test.each<[string, ProjectPickerProps, shown: string, offered: string[]]>([
  ['active boards', {}, 'No Task Board', ['Garden']],
  ['linked ones too', { includeProjectsWithParentBoard: true }, 'Ideas', ['Garden', 'Ideas']],
  ['archived ones', { projectType: 'ARCHIVED' }, 'No Task Board', ['Old']],
  ['no board', { showClearOption: true, noValueLabel: 'Any' }, 'Any', ['Any', 'Garden']],
  ['no inbox that is unknown', { defaultToInbox: true }, 'No Task Board', ['Garden']],
  [
    'the inbox as no board',
    { defaultToInbox: true, inboxProjectId: 'inbox', selectedValue: 'inbox' },
    'No Task Board',
    ['No Task Board', 'Garden'],
  ],
])('a board picker offers %s', (_, props, shown, offered) => {
  hold('PROJECT', { _id: 'garden', name: 'Garden' })
  hold('PROJECT', { _id: 'linked', name: 'Ideas', parentBoardId: 'map' })
  hold('PROJECT', { _id: 'old', name: 'Old', archived: true })
  hold('PROJECT', { _id: 'inbox', name: 'Inbox', type: 'INBOX' })
  render(
    <KitProvider>
      <ProjectPicker label="Board" selectedValue="linked" {...props} />
    </KitProvider>,
  )
  expect(within(screen.getByRole('combobox')).getByText(shown)).toBeTruthy()
  fireEvent.press(screen.getByRole('combobox'))
  const names = ['No Task Board', 'Any', 'Garden', 'Ideas', 'Old', 'Inbox']
  expect(listOffered(names)).toEqual(offered)
})

test('mind maps that the user can’t change come last and can’t be chosen', () => {
  const map = (name: string, value: string) =>
    hold('PAPER', { _id: name, name, permissions: { paper: { value } } })
  map('Rules', 'NO')
  map('Trip', 'YES')
  map('Party', 'YES')
  const choose = jest.fn()
  const papers = store.getCollection('PAPER')
  render(
    <KitProvider>
      <LinkPaperPicker papers={papers.models} selectedValue="gone" onValueChange={choose} />
    </KitProvider>,
  )
  const row = screen.getByRole('combobox')
  expect(within(row).getByText('Not set')).toBeTruthy()
  fireEvent.press(row)
  const listNames = () =>
    screen.getAllByRole('option').map((option) => within(option).getByText(/./).props.children)
  expect(listNames()).toEqual(['None', 'Trip', 'Party', 'Rules'])
  act(() => void papers.get('Trip')?.set('name', 'Journey'))
  expect(listNames()).toEqual(['None', 'Journey', 'Party', 'Rules'])
  fireEvent.press(screen.getByText('Rules'))
  fireEvent.press(screen.getByText('Party'))
  expect(choose.mock.calls).toEqual([['Party']])
})

test('an archived mind map can’t be chosen any more, but what is linked to it still names it', () => {
  hold('PAPER', { _id: 'old', name: 'Old', archived: true })
  render(
    <KitProvider>
      <LinkPaperPicker papers={[]} selectedValue="old" />
    </KitProvider>,
  )
  expect(within(screen.getByRole('combobox')).getByText('Old')).toBeTruthy()
})
