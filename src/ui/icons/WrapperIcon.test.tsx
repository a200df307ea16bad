import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { WrapperIcon } from './WrapperIcon'

const styleOf = (codePoint: number) =>
  StyleSheet.flatten(
    screen.getByText(String.fromCodePoint(codePoint), { includeHiddenElements: true }).props.style,
  )

test('an icon is a letter of the icon font, on a line as high as itself', () => {
  render(<WrapperIcon name="add_user" size={20} color="#123456" style={{ lineHeight: 99 }} />)
  expect(styleOf(0xe800)).toMatchObject({
    fontFamily: 'fontello',
    fontSize: 20,
    lineHeight: 20,
    color: '#123456',
  })
})

test('without a size it has its own and leaves the line alone', () => {
  render(<WrapperIcon name="icon_add_sibling" size={0} />)
  expect(styleOf(0xe91b)).toMatchObject({ fontSize: 24, lineHeight: undefined })
})
