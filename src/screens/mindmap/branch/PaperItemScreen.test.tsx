import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { appInstance } from '../../../app/appInstance'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { PermissionMap } from '../../../entities/Permissions'
import { PaperActions } from '../../../layout/engine/PaperActions'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { snackbarState } from '../../../ui/kit/messages/snackbar'
import { PaperItemScreen } from './PaperItemScreen'

const everything: PermissionMap = { 'paper/paperItem': { value: 'YES' } }
const leave = jest.fn()

const branch = { type: 'node', paperId: 'map', parentId: 'idea' }

function open(): TaskClient {
  const client = new TaskClient({
    PAPER: { map: { permissions: everything, members: [{ _id: 'm', userId: 'me' }] } },
    PAPER_ITEM: { idea: { type: 'mainidea', paperId: 'map' }, branch },
  })
  client.get('PAPER', 'map').loaded = true
  show(client)
  return client
}

function show(client: TaskClient): void {
  // It needn't look for the texts of places that have gone.
  const session = { isTextSearchDue: true }
  appInstance.controller = { entityManager: client.entityManager, session } as never
  const navigation = {
    ...{ leave, isFocused: () => true, onFocus: () => () => {}, onBlur: () => () => {} },
    ...{ navigate: jest.fn(), setParams: jest.fn() },
  }
  const Screen = PaperItemScreen as unknown as ComponentType<Record<string, unknown>>
  const params = { paperItemId: 'branch', tab: 'MORE' }
  render(
    <KitProvider>
      <Screen navigation={navigation} params={params} screenProps={{}} />
    </KitProvider>,
  )
}

test('the page of a branch that goes closes, and says so unless the user has cut it', async () => {
  open()
  fireEvent.press(screen.getByRole('button', { name: 'Cut branch' }))
  expect(leave).toHaveBeenCalledTimes(1)
  expect(snackbarState.get()).toBeNull()
  screen.unmount()
  PaperActions.reset()
  const client = open()
  const entity = client.get('PAPER_ITEM', 'branch')
  const patches = new PatchBuilder().update('deleted' as never, true as never).getPatches()
  act(() => void client.entityManager.updateEntity({ entity, patches, sendToServer: false }))
  await waitFor(() => expect(snackbarState.get()?.text).toBe('Somebody has deleted this branch.'))
})

test('whoever has a branch without its map is asked for the password of that', async () => {
  const client = new TaskClient({ PAPER_ITEM: { branch } })
  const results = { 'paper/read': { reason: 'PUBLIC_PAPER_PASSWORD_PROTECTED' } }
  const answer = { status: 403, body: { error: { results } } }
  jest.spyOn(client.entityManager, 'retrieveEntityAsync').mockRejectedValue(answer)
  show(client)
  expect(await screen.findByLabelText('Enter password')).toBeOnTheScreen()
})
