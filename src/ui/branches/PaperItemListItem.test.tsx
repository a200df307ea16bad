import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { KitProvider } from '../kit/KitProvider'
import { BranchRow, type BranchRowProps } from './BranchRow'

async function show(options: Partial<BranchRowProps>) {
  const client = new TaskClient({
    USER: { me: {}, ann: { fullname: 'Ann Lee' } },
    PAPER_ITEM: { oak: { type: 'node', paperId: 'map', text: 'Oak', createdBy: 'ann' } },
  })
  const paperItem = client.get('PAPER_ITEM', 'oak')
  appInstance.controller = { entityManager: client.entityManager } as never
  const onPress = jest.fn()
  const draw = (more: Partial<BranchRowProps> = {}) => (
    <KitProvider>
      <BranchRow paperItem={paperItem} onPress={onPress} {...options} {...more} />
    </KitProvider>
  )
  const view = render(draw())
  // The fonts of its icons.
  await act(async () => {})
  return { client, paperItem, onPress, draw, view }
}

const find = (text: string) => screen.queryByText(text, { includeHiddenElements: true })

test('the card and the number of children open the branch', async () => {
  const { onPress } = await show({ numberOfChildren: 3 })
  fireEvent.press(screen.getByRole('button', { name: 'Oak' }))
  fireEvent.press(screen.getByText('3'))
  expect(onPress.mock.calls.map(([, id]) => id)).toEqual(['oak', 'oak'])
})

test.each<[string, Partial<BranchRowProps>, boolean]>([
  ['an idea', { isIdea: true }, true],
  ['an idea that stays where it is', { isIdea: true, disabled: true }, false],
  [
    'the same where ideas are chosen',
    { isIdea: true, disabled: true, enableMultiSelect: true },
    true,
  ],
  ['a branch while another one is edited', { editingItemId: 'ash' }, false],
])('a press on %s', async (_, options, isTaken) => {
  const { onPress } = await show(options)
  fireEvent.press(screen.getByLabelText('Oak'))
  expect(onPress).toHaveBeenCalledTimes(isTaken ? 1 : 0)
})

test('a branch is ticked beside its card, but not while another one is edited', async () => {
  const onPressSelect = jest.fn()
  const { view, draw } = await show({ enableMultiSelect: true, onPressSelect })
  const box = () => screen.getByRole('checkbox', { name: 'Select Oak' })
  fireEvent.press(box())
  view.rerender(draw({ selectedItemIds: ['oak'], editingItemId: 'ash' }))
  expect(box()).toBeChecked()
  fireEvent.press(box())
  expect(onPressSelect.mock.calls).toEqual([[undefined, 'oak']])
})

test('an idea is edited in its row, and the bar of the row acts on it', async () => {
  const onPressEdit = jest.fn()
  const onPressSave = jest.fn()
  const onChangeText = jest.fn()
  const handlers = { onPressEdit, onPressSave, onChangeText }
  const { view, draw } = await show({ isIdea: true, ...handlers })
  fireEvent.press(screen.getByText('EDIT'))
  expect(onPressEdit).toHaveBeenCalledWith(undefined, 'oak', 'Oak')
  view.rerender(draw({ editingItemId: 'oak', typedText: 'Oaks' }))
  expect(find('EDIT')).toBeNull()
  const field = screen.getByDisplayValue('Oaks')
  fireEvent.changeText(field, 'Oak tree')
  expect(onChangeText).toHaveBeenCalledWith('oak', 'Oak tree')
  fireEvent(field, 'submitEditing')
  expect(onPressSave).toHaveBeenCalledWith(undefined, 'oak', 'Oaks')
})

test('the row follows its branch, and whether the user sees who has made it', async () => {
  const { client, paperItem } = await show({})
  act(() => paperItem.set('text', 'Ash\nand elm'))
  expect(find('Ash and elm')).toBeTruthy()
  expect(find('AL')).toBeNull()
  act(() => client.entityManager.user?.set('paperSettings2', { map: { showCreatorAvatars: true } }))
  expect(find('AL')).toBeTruthy()
})
