import { fireEvent, render, screen } from '@testing-library/react-native'
import { NotesEditor } from './NotesEditor'

const heard: unknown[] = []

const draw = (current: string, html = current) => (
  <NotesEditor
    html={html}
    begun="begun with"
    current={current}
    onWrite={(written) => heard.push(written)}
    imageUploadURL=""
    getImageUploadParams={() => ({ authToken: '', entityType: 'TASK', entityId: 'task' })}
    onSave={(saved) => heard.push(saved) > 0}
    onCancel={() => heard.push('cancelled')}
  />
)

const say = (message: unknown) =>
  fireEvent(screen.getByLabelText('Edit notes'), 'message', JSON.stringify(message))

test.each<[said: unknown, after: unknown[]]>([
  [{ action: 'save', html: 'begun with' }, [null, 'cancelled']],
  [{ action: 'save', html: 'written' }, ['written']],
  [{ action: 'cancel' }, ['cancelled']],
  [{ action: 'draft', html: 'half' }, [{ html: 'half', begun: 'begun with' }]],
  [{ action: 'draft', html: 'begun with' }, [null]],
  [{ action: 'save' }, []],
  [null, []],
])('others have changed the notes when the page says %j', (said, after) => {
  heard.length = 0
  render(draw('begun with')).rerender(draw('of others'))
  say(said)
  expect(heard).toEqual(after)
})

test('a double press on "Done" saves once, or is refused once', () => {
  heard.length = 0
  render(draw(''))
  say({ action: 'save', html: 'written' })
  say({ action: 'save', html: 'written' })
  expect(heard).toEqual(['written'])
})
