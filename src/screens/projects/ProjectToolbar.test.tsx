import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { lockLandscape, lockPortrait } from '../../platform/orientation'
import { KitProvider } from '../../ui/kit/KitProvider'
import { ProjectToolbar } from './ProjectToolbar'

jest.mock('../../platform/orientation', () => ({
  lockLandscape: jest.fn(),
  lockPortrait: jest.fn(),
}))

test('a link to another view turns a phone back from the canvas, with its tabs', () => {
  const client = new TaskClient({ PROJECT: { board: { name: 'Plan', members: [] } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const navigation = { isFocused: () => true, onFocus: () => () => {}, onBlur: () => () => {} }
  const draw = (view: string) => (
    <KitProvider>
      <ProjectToolbar
        navigation={navigation as never}
        project={client.get('PROJECT', 'board')}
        isHeld
        view={view}
        tabs={<Text>Tabs</Text>}
      >
        {null}
      </ProjectToolbar>
    </KitProvider>
  )
  const { rerender } = render(draw('CANVAS'))
  fireEvent.press(screen.getByRole('button', { name: 'Landscape' }))
  expect(lockLandscape).toHaveBeenCalled()
  expect(screen.queryByText('Tabs')).toBeNull()
  rerender(draw('WORKFLOW'))
  expect(lockPortrait).toHaveBeenCalled()
  expect(screen.getByText('Tabs')).toBeTruthy()
})
