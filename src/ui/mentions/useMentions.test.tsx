import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { MentionsTextInput } from './MentionsTextInput'
import { useMentions } from './useMentions'

let composer: Pick<ReturnType<typeof useMentions>, 'input' | 'begin' | 'pickFirst'>

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function Composer({ people = [{ id: 'ann', fullname: 'Ann Lee' }] }) {
  const mentions = useMentions({ getCandidates: () => people })
  composer = mentions
  return <MentionsTextInput {...mentions.fieldProps} ref={mentions.input} placeholder="Text" />
}

/** What has been typed, one change after the other. */
test.each([
  ['a name', ['@', '@a'], true],
  ['a name that was corrected', ['@x', '@', '@a'], true],
  ['a name with an apostrophe', ['@', '@a', "@a'L"], true],
  ['a name with a sign behind it', ['@', '@a', '@a!'], false],
  ['the line below a name', ['@', '@a', '@a\nso'], false],
  ['an address that was corrected', ['to bob@x', 'to bob@', 'to bob@home'], false],
  ['the same behind a name', ['@Ann Lee to bob@x', '@Ann Lee to bob@'], false],
])('Enter picks somebody only for a name: %s', (_, texts, expected) => {
  render(<Composer />)
  for (const text of texts) fireEvent.changeText(screen.getByLabelText('Text'), text)
  let hasPicked = !expected
  act(() => {
    hasPicked = composer.pickFirst()
  })
  expect(hasPicked).toBe(expected)
})

test('an emoji goes behind a text that was put in while the focus was elsewhere', () => {
  render(<Composer />)
  act(() => composer.begin({ text: 'Hello', replacements: [] }))
  act(() => composer.input.current?.insertText('👋'))
  expect(screen.getByLabelText('Text').props.value).toBe('Hello👋')
})

test('of a thousand people, the list draws few more than it shows', () => {
  const people = Array.from({ length: 1000 }, (_, at) => ({ id: `${at}`, fullname: `Ann ${at}` }))
  render(<Composer people={people} />)
  fireEvent.changeText(screen.getByLabelText('Text'), '@')
  act(() => jest.advanceTimersByTime(300))
  const list = screen.UNSAFE_getByType(ScrollView)
  fireEvent(list, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 300, height: 105 } } })
  for (let turn = 0; turn < 5; turn += 1) {
    fireEvent(list, 'contentSizeChange', 300, 35_000)
    act(() => jest.advanceTimersByTime(300))
  }
  expect(screen.getAllByText(/^Ann/).length).toBeLessThan(20)
})
