import { act, render, screen } from '@testing-library/react-native'
import { Component } from 'react'
import { Text, View } from 'react-native'
import { i18n } from './i18n'
import { JoinedLines, named, Trans } from './Trans'
import { type Translation, withTranslation } from './useTranslation'

beforeEach(() => i18n.changeLanguage('en'))

const Congratulations = ({ name, count }: { name: string; count: number }) => (
  <Text testID="line">
    <Trans>
      <Text testID="word">Congratulations</Text>
      <Text> from </Text>
      <Text testID="name">{named({ firstCongratulatedByName: name })}</Text>
      <Text> and </Text>
      <Text>{named({ count })} other</Text>
    </Trans>
  </Text>
)

test('elements keep their text wherever the language puts them', async () => {
  render(<Congratulations name="Ann" count={1} />)
  expect(screen.getByTestId('line')).toHaveTextContent('Congratulations from Ann and 1 other')
  screen.rerender(<Congratulations name="Ann" count={2} />)
  expect(screen.getByTestId('line')).toHaveTextContent('Congratulations from Ann and 2 others')

  await act(() => i18n.changeLanguage('ja'))
  expect(screen.getByTestId('line')).toHaveTextContent('Ann、他2人からのお祝い')
  expect(screen.getByTestId('word')).toHaveTextContent('お祝い')
  expect(screen.getByTestId('name')).toHaveTextContent('Ann')
})

test('tags in a value are plain text', () => {
  render(<Congratulations name="</2><0>{{count}}</0>" count={1} />)
  expect(screen.getByTestId('name')).toHaveTextContent('</2><0>{{count}}</0>')
})

test('icons and nested elements stay in their places', () => {
  render(
    <Text testID="line">
      <Trans>
        Tap <View testID="icon" /> to see that{' '}
        <Text>
          <Text testID="name">{named({ userName: 'Ann' })}</Text> is editing
        </Text>
      </Trans>
    </Text>,
  )
  expect(screen.getByTestId('line')).toHaveTextContent('Tap  to see that Ann is editing')
  expect(screen.getByTestId('name')).toHaveTextContent('Ann')
  expect(screen.getByTestId('icon')).toBeOnTheScreen()
})

test('where lines end elsewhere, only languages with blanks put one in the place of a break', async () => {
  render(
    <Text testID="line">
      <JoinedLines value>
        <Trans>{'Create tasks within a category\nby tapping on the + icon.'}</Trans>
      </JoinedLines>
    </Text>,
  )
  const line = screen.getByTestId('line')
  expect(line).toHaveTextContent('Create tasks within a category by tapping on the + icon.')
  await act(() => i18n.changeLanguage('ja'))
  expect(line).toHaveTextContent('+アイコンをタップして、カテゴリーにタスクを作成しましょう。')
})

class Heading extends Component<Translation & { mark: string }> {
  override render() {
    return <Text>{this.props.t('Today') + this.props.mark}</Text>
  }
}
const TranslatedHeading = withTranslation(Heading)

test('a wrapped class is drawn again in a new language', async () => {
  render(<TranslatedHeading mark="!" />)
  expect(screen.getByText('Today!')).toBeOnTheScreen()
  await act(() => i18n.changeLanguage('it'))
  expect(screen.getByText('Oggi!')).toBeOnTheScreen()
})
