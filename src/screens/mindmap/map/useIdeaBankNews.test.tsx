import { act, renderHook } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { MapClient } from '../../../models/testing/MapClient'
import { hideSnackbar, snackbarState } from '../../../ui/kit/messages/snackbar'
import { useIdeaBankNews } from './useIdeaBankNews'

test.each([
  ['their branch goes to the Idea Bank', { mine: null }, true],
  ['a colleague’s does', { theirs: null }, false],
  ['theirs is hung elsewhere', { mine: 'theirs' }, false],
])('people are told when %s, or not', async (_, moves, isTold) => {
  hideSnackbar()
  const client = await MapClient.start({
    idea: { type: 'mainidea' },
    mine: { parentId: 'idea', createdBy: 'me' },
    theirs: { parentId: 'idea', createdBy: 'ann' },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const paper = client.entityManager.getCollection('PAPER').get('map')
  if (!paper) throw new Error('No map')
  renderHook(() => useIdeaBankNews(paper))
  act(() => {
    for (const [id, parentId] of Object.entries(moves)) client.get(id).set('parentId', parentId)
  })
  expect(snackbarState.get()?.text.includes('Idea Bank') ?? false).toBe(isTold)
  hideSnackbar()
  await client.written()
})
