import { fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts } from '../../../platform/alerts/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { StatusEditor } from './StatusEditor'

test('a status whose picked end has passed isn’t called updated, and its words stay', () => {
  const presence = { presenceStatusType: 'BUSY', presenceStatusClearType: 'CUSTOM' }
  const presenceStatusClearAt = new Date(Date.now() - 1000).toISOString()
  const client = new TaskClient({ USER: { me: { ...presence, presenceStatusClearAt } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  render(
    <KitProvider>
      <StatusEditor />
    </KitProvider>,
  )
  const field = screen.getByLabelText('Enter custom status')
  fireEvent.changeText(field, 'At the mill')
  fireEvent.press(screen.getByText('Save changes'))
  expect(alerts.map(({ title }) => title)).toEqual(['Update Status'])
  expect(client.messages).toEqual([])
  expect(field.props.value).toBe('At the mill')

  // Whoever has no status of their own any more may say so.
  fireEvent.press(screen.getByText('Online'))
  fireEvent.changeText(field, '')
  fireEvent.press(screen.getByText('Save changes'))
  expect(alerts.at(-1)?.title).toBe('Success!')
  expect(client.messages).toHaveLength(1)
})
