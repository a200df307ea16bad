import { fireEvent, render, screen } from '@testing-library/react-native'
import { accessoryFocus } from './accessoryFocus'
import { TextInputAccessoryView } from './TextInputAccessoryView'

const fields = (...names: string[]) => (
  <>
    {names.map((name) => (
      <TextInputAccessoryView key={name} aria-label={name} inputAccessoryViewID="row" />
    ))}
  </>
)

test('only the field that is typed into gives the bar up', () => {
  const { rerender } = render(fields('first', 'second'))
  fireEvent(screen.getByLabelText('first'), 'focus')
  fireEvent(screen.getByLabelText('second'), 'focus')
  // Some platforms tell late of the field that was left.
  fireEvent(screen.getByLabelText('first'), 'blur')
  expect(accessoryFocus.get()).toBe('row')
  rerender(fields('second'))
  expect(accessoryFocus.get()).toBe('row')
  rerender(fields())
  expect(accessoryFocus.get()).toBeNull()
})
