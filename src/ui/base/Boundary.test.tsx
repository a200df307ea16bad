import { act, render, screen } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { BaseModel, type CommonAttributes } from '../../entities/BaseModel'
import { crashReporter } from '../../platform/crashReporter'
import { brokenRow } from '../lists/brokenRow'
import { withBoundary } from './Boundary'

class Note extends BaseModel<CommonAttributes & { name: string }> {}

const Row = withBoundary(
  'note',
  ({ note }: { note: Note }) => <Text>{note.get('name').toUpperCase()}</Text>,
  ({ note }) => note,
  brokenRow,
)

const getLines = () => screen.getAllByText(/./).map(({ props }) => props.children)

test('a row that can’t be drawn leaves the others, is told once, and comes back when it is mended', () => {
  const report = jest.spyOn(crashReporter, 'report')
  jest.spyOn(console, 'error').mockReturnValue()
  const notes = ['one', 2, 'three', 4].map((name) => new Note({ name: name as string }))
  render(
    <View>
      {notes.map((note) => (
        <Row key={note.id} note={note} />
      ))}
    </View>,
  )
  const broken = 'This can’t be shown.'
  expect(getLines()).toEqual(['ONE', broken, 'THREE', broken])
  expect(report).toHaveBeenCalledTimes(1)
  act(() => void notes[1]?.set({ name: 'two' }))
  expect(getLines()).toEqual(['ONE', 'TWO', 'THREE', broken])
})
