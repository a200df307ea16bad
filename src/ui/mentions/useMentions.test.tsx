import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { MentionsTextInput } from './MentionsTextInput'
import { useMentions } from './useMentions'

let pickFirst: () => boolean

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function Composer() {
  const { input, fieldProps, ...mentions } = useMentions({
    getCandidates: () => [{ id: 'ann', fullname: 'Ann Lee' }],
  })
  pickFirst = mentions.pickFirst
  return <MentionsTextInput {...fieldProps} ref={input} placeholder="Text" />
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
    hasPicked = pickFirst()
  })
  expect(hasPicked).toBe(expected)
})
