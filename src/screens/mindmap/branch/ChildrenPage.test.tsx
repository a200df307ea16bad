import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import type { PermissionMap } from '../../../entities/Permissions'
import { PaperActions } from '../../../layout/engine/PaperActions'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { touch } from '../../../ui/testing/touch'
import { PaperActionsContext } from '../PaperActionsContext'
import { ChildrenPage } from './ChildrenPage'
import type { BranchPlace } from './useBranch'
import { useChildren } from './useChildren'

beforeAll(() => jest.useFakeTimers())

const navigation = { navigate: jest.fn() } as never

const Page = ({ isLoading, ...place }: BranchPlace & { isLoading: boolean }) => (
  <ChildrenPage
    {...place}
    navigation={navigation}
    isReadOnly={false}
    isLoading={isLoading}
    branches={useChildren(place)}
  />
)

const everything: PermissionMap = { 'paper/paperItem': { value: 'YES' } }

function open(id: string, permissions = everything) {
  const node = { type: 'node', paperId: 'map', parentId: 'idea' }
  const client = new TaskClient({
    PAPER: { map: { permissions } },
    PAPER_ITEM: {
      idea: { type: 'mainidea', paperId: 'map' },
      ash: { ...node, text: 'Ash', createdBy: 'me' },
      oak: { ...node, text: 'Oak' },
      yew: { ...node, text: 'Yew' },
      trees: { type: 'category', paperId: 'map', categoryMembers: ['ash', 'oak'] },
      line: { type: 'relationship', paperId: 'map', sourceId: 'ash', targetId: 'oak' },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const place = { item: client.get('PAPER_ITEM', id), paper: client.get('PAPER', 'map') }
  const actions = new PaperActions({ entityManager: client.entityManager, paperId: 'map' })
  const draw = (isLoading: boolean) => (
    <KitProvider>
      <PaperActionsContext value={actions}>
        <Page {...place} isLoading={isLoading} />
      </PaperActionsContext>
    </KitProvider>
  )
  const { rerender } = render(draw(false))
  return { client, ...place, load: () => rerender(draw(true)) }
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('a double press takes one member out of a category', () => {
  const { item } = open('trees')
  const remove = (name: string) => touch(screen.getByRole('button', { name: `Remove ${name}` }))
  remove('Ash')
  act(() => jest.advanceTimersByTime(100))
  remove('Oak')
  expect(item.getCategoryMembers()).toEqual(['oak'])
  act(() => jest.advanceTimersByTime(1000))
  remove('Oak')
  expect(item.getCategoryMembers()).toEqual([])
})

test('who is choosing members goes on while more of the map comes', () => {
  const { item, load } = open('trees')
  press('Add to category')
  fireEvent.press(screen.getByRole('checkbox', { name: 'Select Yew' }))
  load()
  press('Save')
  expect(item.getCategoryMembers()).toEqual(['ash', 'oak', 'yew'])
})

test('the category of somebody else neither takes nor gives up one’s own branches', () => {
  open('trees', { ...everything, 'paper/paperItem/update': { value: 'CREATED_BY' } })
  expect(screen.queryByRole('button', { name: 'Add to category' })).toBeNull()
  expect(screen.getByRole('button', { name: 'Remove Ash' })).toBeDisabled()
})

test('nothing is added to a line', () => {
  open('line')
  expect(screen.queryByText('Add a branch')).toBeNull()
  expect(screen.queryByRole('button', { name: 'Add a branch' })).toBeNull()
})

test('Enter makes one branch of a text, however long it is held', () => {
  const { client } = open('ash')
  press('Add a branch')
  const texts = () =>
    client.entityManager
      .getCollection('PAPER_ITEM')
      .getChildren('ash')
      .map((each) => each.getText())
  const enter = () => fireEvent(screen.getByLabelText('Type to add a branch'), 'submitEditing')
  fireEvent.changeText(screen.getByLabelText('Type to add a branch'), 'Leaf')
  enter()
  for (const wait of [600, 30, 30]) {
    act(() => jest.advanceTimersByTime(wait))
    enter()
  }
  expect(texts()).toEqual(['Leaf'])
  act(() => jest.advanceTimersByTime(1000))
  enter()
  expect(texts()).toEqual(['Leaf', 'New Node'])
})
