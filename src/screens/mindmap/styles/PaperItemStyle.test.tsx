/*
 * Tests the style tab of a branch through what the user sees: which sections are offered, when a
 * title is stored, whether text can be read and when a cover image appears. Most tests open the
 * tab with openTab and change the models or the mocked platform underneath it. The last one
 * renders the shape picker alone, for its two ways of saying "no box".
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Image, StyleSheet } from 'react-native'
import { Image as Picture } from 'react-native-svg'
import type { ReactTestInstance } from 'react-test-renderer'
import { EventBus } from '../../../basics/eventBus'
import { getContrast } from '../../../layout/drawing/contrast'
import type { PaperItemAttributes } from '../../../models/maps/branchAttributes'
import { alerts } from '../../../platform/alerts/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { openTab } from '../testing/openTab'
import { BranchPreview } from './BranchPreview'
import { PaperItemShapePicker } from './PaperItemShapePicker'
import { PaperItemStyle } from './PaperItemStyle'

/**
 * Filtering this list keeps its order, so the expected titles below have to follow it; where a
 * section stands on the screen is not tested.
 */
const TITLES = ['Sticker', 'Shape', 'Cover Image', 'Connector', 'Height', 'Width', 'Size']

const LINE = ['Connector', 'Size']

test.each<[string, Partial<PaperItemAttributes>, string[]]>([
  ['a branch', {}, ['Shape', 'Cover Image', ...LINE]],
  ['a line between two branches', { type: 'relationship' }, ['Shape', 'Cover Image', ...LINE]],
  ['a branch that stands for a map', { referencedEntity: { type: 'PAPER', _id: 'b' } }, LINE],
  ['a central idea', { type: 'mainidea' }, ['Sticker', 'Shape', 'Cover Image', 'Height', 'Width']],
  [
    'a central idea with a sticker',
    { type: 'mainidea', sticker: 'sticker_10' },
    ['Sticker', 'Shape', 'Cover Image', 'Size'],
  ],
])('%s offers what it can have', (_, branch, expected) => {
  openTab(PaperItemStyle, { branch })
  // A section's heading is found as a button with its title. queryByRole gives null for a missing
  // one, where getByRole would throw.
  const isOffered = (title: string) => screen.queryByRole('button', { name: title }) !== null
  expect(TITLES.filter(isOffered)).toEqual(expected)
})

test.each(['nothing happens', 'the right goes', 'the branch goes', 'the map goes'])(
  'a title is stored at the end of editing, if %s',
  async (event) => {
    // The list is shared by all cases, so alerts of the case before would be counted too.
    alerts.length = 0
    const { client, paper } = openTab(PaperItemStyle, { branch: { text: 'Oak' } })
    const field = screen.getByLabelText('Text')
    fireEvent(field, 'focus')
    fireEvent.changeText(field, 'Oaks')
    // Typing alone must send nothing; the title is stored when editing ends.
    expect(client.takeSent()).toEqual([])
    act(() => {
      if (event === 'the right goes') paper.set('permissions', { paper: { value: 'NO' } })
      if (event === 'the branch goes')
        client.entityManager.getCollection('PAPER_ITEM').remove('branch')
      if (event === 'the map goes') client.entityManager.getCollection('PAPER').remove('map')
    })
    // When the right goes, the end of editing is not fired. The alert expected below must
    // therefore come from the loss of the right itself.
    if (event !== 'the right goes') fireEvent(field, 'endEditing')
    const isStored = event === 'nothing happens'
    // With the branch or the map gone there is nothing left to write to, so the end of editing
    // must send nothing, and raise no alert either.
    expect(client.takeSent()).toHaveLength(isStored ? 1 : 0)
    expect(alerts).toHaveLength(event === 'the right goes' ? 1 : 0)
    // Words that nobody else offers can be copied.
    await act(() => new Promise((done) => setTimeout(done, 400)))
    // The first alert was counted above. The one after it, which comes within the 400 ms, has the
    // typed words as its message.
    expect(alerts.slice(1).map(({ message }) => message)).toEqual(
      event === 'the right goes' ? ['Oaks'] : [],
    )
  },
)

test('a title that is being typed outlives what others write there', () => {
  const { item } = openTab(PaperItemStyle, { branch: { text: 'Oak' } })
  const field = screen.getByLabelText('Text')
  // Sets the model directly, without the field, as a change from elsewhere would.
  const writeAsOthers = (text: string) => act(() => item.set('text', text))
  writeAsOthers('Ash')
  // getByText throws if nothing matches, so this line is a check in itself: an untouched field
  // follows the model.
  screen.getByText('Ash')
  fireEvent(field, 'focus')
  fireEvent.changeText(field, 'Ashes')
  // The same change again, but now the field has focus and unsaved words, which must stay.
  writeAsOthers('Elm')
  screen.getByText('Ashes')
})

test('what is written can be read on the colour of its box', () => {
  // The stored text colour is nearly as dark as the fill: by the WCAG formula their contrast is
  // about 1.6. The test passes only if the field is drawn in another colour than the stored one.
  // The limit of 4.5 is what WCAG asks for text of normal size.
  const fill = { fillStartColour: '#595959', fillEndColour: '#595959', textColour: '#3A3A3C' }
  openTab(PaperItemStyle, { branch: { text: 'Oak', ...fill } })
  const { color } = StyleSheet.flatten(screen.getByLabelText('Text').props.style)
  expect(getContrast(color, '#595959')).toBeGreaterThan(4.5)
})

test('a picture is drawn once it can be loaded', async () => {
  const getSize = jest.spyOn(Image, 'getSize')
  // Lets each measuring of the picture fail, as it would without a network.
  getSize.mockImplementation(((_url: string, _take: unknown, fail: () => void) => fail()) as never)
  openTab(PaperItemStyle, { branch: { text: 'Oak', coverImage: { largeUrl: 'oak.png' } } })
  // The test renderer does no layout, so the preview is told its width by hand.
  fireEvent(screen.UNSAFE_getByType(BranchPreview).children[0] as ReactTestInstance, 'layout', {
    nativeEvent: { layout: { width: 300 } },
  })
  // Lets waiting promises settle first; otherwise the check for no picture could pass merely
  // because it came too early.
  await act(async () => {})
  expect(screen.UNSAFE_queryByType(Picture)).toBeNull()
  getSize.mockImplementation(((_url: string, take: (width: number, height: number) => void) =>
    take(20, 10)) as never)
  // From here on measuring succeeds with 20 by 10, but it is the event that has to cause the new
  // try.
  await act(async () => void EventBus.trigger('app:network', 'online'))
  expect(screen.UNSAFE_getByType(Picture).props.href).toBe('oak.png')
})

test('no box is a choice of its own where several branches are styled at once', () => {
  const onChangeShape = jest.fn()
  const draw = (multi: boolean) => (
    <KitProvider>
      <PaperItemShapePicker
        paperItemShape="oval"
        onChangeShape={onChangeShape}
        multi={multi}
        allowNone
      />
    </KitProvider>
  )
  const { rerender } = render(draw(false))
  const pressAll = () => {
    // "Shape 4" is the oval that is already chosen, and pressing it must not call back. So each
    // round adds two calls, not three.
    for (const name of ['Shape 4', 'Shape 5']) fireEvent.press(screen.getByLabelText(name))
    fireEvent.press(screen.getByRole('button', { name: 'NO BOX' }))
  }
  pressAll()
  rerender(draw(true))
  pressAll()
  // The mock is the same in both rounds, so the calls line up: without multi "no box" is null,
  // with multi it is 'none'.
  expect(onChangeShape.mock.calls).toEqual([['cloud'], [null], ['cloud'], ['none']])
})
