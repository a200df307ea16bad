import { act, render } from '@testing-library/react-native'
import { createRef } from 'react'
import { Text } from 'react-native'
import type { Navigation } from '../kit/screen/navigation'
import { Overlay } from './Overlay'

function Content({ text, navigation }: { text?: string; navigation?: Navigation }) {
  return <Text>{`${text}${navigation ? ' with navigation' : ''}`}</Text>
}

test('an update moves a content to the top and keeps the others', () => {
  const overlay = createRef<Overlay>()
  let navigation: Navigation | null = null
  const { getAllByText } = render(<Overlay ref={overlay} getNavigation={() => navigation} />)
  const shown = () => getAllByText(/./).map((each) => each.props.children)

  act(() => {
    overlay.current?.addOrUpdateContent(Content, { id: 'a', text: 'old' })
    overlay.current?.addOrUpdateContent(Content, { id: 'b', text: 'other' })
    overlay.current?.addOrUpdateContent(Content, { id: 'a', text: 'new' })
  })
  expect(shown()).toEqual(['other', 'new'])

  navigation = {} as Navigation
  act(() => {
    overlay.current?.removeContent('unknown')
    overlay.current?.removeContent('b')
  })
  expect(shown()).toEqual(['new with navigation'])
})
