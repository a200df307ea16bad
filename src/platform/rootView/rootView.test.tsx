import { render } from '@testing-library/react-native'
import { Text, TextInput } from 'react-native'
import { fixFontSizes } from '.'

test('texts keep their size, unless they ask for the system font size', () => {
  fixFontSizes()
  const { getByText, getByPlaceholderText } = render(
    <>
      <Text>fixed</Text>
      <Text allowFontScaling>free</Text>
      <TextInput placeholder="field" />
    </>,
  )
  expect(getByText('fixed').props.allowFontScaling).toBe(false)
  expect(getByText('free').props.allowFontScaling).toBe(true)
  expect(getByPlaceholderText('field').props.allowFontScaling).toBe(false)
  expect(TextInput.State.currentlyFocusedInput).toBeDefined()
})
