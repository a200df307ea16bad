import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { AccessibilityInfo } from 'react-native'
import { NewNameField } from '../documents/newDocument/NewNameField'
import { TagInput } from './TagInput'
import { emptyTagField } from './tagField'

function Addresses() {
  const [field, setField] = useState(emptyTagField)
  return <TagInput rules={{ type: 'EMAIL' }} field={field} onUpdate={setField} />
}

test('a screen reader says what is wrong at a field', () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue()
  render(<Addresses />)
  const input = screen.getByPlaceholderText('Add a tag')
  fireEvent.changeText(input, 'ann')
  expect(say).not.toHaveBeenCalled()
  fireEvent(input, 'submitEditing')
  render(<NewNameField label="Name" value="" onChange={() => {}} onSubmit={() => {}} isMissing />)
  expect(say.mock.calls).toEqual([["'ann' is not an email address."], ['Please enter a name']])
})
