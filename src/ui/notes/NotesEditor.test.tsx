import { fireEvent, render, screen } from '@testing-library/react-native'
import { alerts } from '../../platform/alerts/index.node'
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

test('whoever leaves a picture on its way is told that it is missing, and keeps the text', () => {
  heard.length = 0
  render(draw(''))
  say({ action: 'draft', html: 'half', sending: ['hall.png'] })
  say({ action: 'back' })
  const written = { html: 'half', begun: 'begun with' }
  expect(heard).toEqual([{ ...written, sending: ['hall.png'] }, written, 'cancelled'])
  expect(alerts.pop()?.message).toMatch(/^hall.png\n/)
  // What was written last comes after that.
  say({ action: 'draft', html: 'half a', sending: ['hall.png'] })
  expect(heard.at(-1)).toEqual({ ...written, html: 'half a' })
})

test('a double press on "Done" saves once, or is refused once', () => {
  heard.length = 0
  render(draw(''))
  say({ action: 'save', html: 'written' })
  say({ action: 'save', html: 'written' })
  expect(heard).toEqual(['written'])
})

test('a double press on "Cancel" asks once', () => {
  render(draw('', 'written'))
  say({ action: 'cancel' })
  say({ action: 'cancel' })
  expect(alerts.splice(0)).toHaveLength(1)
})
