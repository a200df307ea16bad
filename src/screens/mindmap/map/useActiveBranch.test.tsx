import { act, renderHook } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { MapClient } from '../../../models/testing/MapClient'
import { hideSnackbar, snackbarState } from '../../../ui/kit/messages/snackbar'
import { useActiveBranch } from './useActiveBranch'

test.each([
  ['goes to the Idea Bank', { upper: null }, true],
  ['and it hang on each other', { upper: 'active' }, false],
  ['and it hang in a ring of three', { upper: 'other', other: 'active' }, false],
])(
  'who is at a branch is told when it comes to the Idea Bank, and only then: its parent %s',
  async (_, moves, isTold) => {
    hideSnackbar()
    const client = await MapClient.start({
      idea: { type: 'mainidea' },
      other: { parentId: 'idea' },
      upper: { parentId: 'idea' },
      active: { parentId: 'upper' },
    })
    appInstance.controller = { entityManager: client.entityManager } as never
    const navigation = { setParams() {} } as never
    renderHook(() => useActiveBranch('active', navigation))
    act(() => {
      for (const [id, parentId] of Object.entries(moves)) client.get(id).set('parentId', parentId)
    })
    expect(snackbarState.get()?.text.includes('Idea Bank') ?? false).toBe(isTold)
    hideSnackbar()
    await client.written()
  },
)
