import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import type { PermissionMap } from '../../../entities/Permissions'
import { PaperActions } from '../../../layout/engine/PaperActions'
import { alerts } from '../../../platform/alerts/index.node'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { showSnackbar, snackbarState } from '../../../ui/kit/messages/snackbar'
import type { BranchTabProps } from '../branch/branchTabs'
import { PaperActionsContext } from '../PaperActionsContext'
import { openTab } from '../testing/openTab'
import { PaperItemMore } from './PaperItemMore'

function MoreTab(props: BranchTabProps) {
  const entityManager = useEntityManager()
  const [actions] = useState(() => new PaperActions({ entityManager, paperId: props.paper.id }))
  return (
    <PaperActionsContext value={actions}>
      <PaperItemMore {...props} />
    </PaperActionsContext>
  )
}

/** Of an app that was closed after somebody had cut the branch "leaf". */
function TabAfterCut(props: BranchTabProps) {
  const entityManager = useEntityManager()
  useState(() => {
    const attributes = { _id: 'leaf', type: 'node', paperId: 'map', parentId: 'idea' }
    const leaf = entityManager.addEntity({ entityType: 'PAPER_ITEM', attributes })
    new PaperActions({ entityManager, paperId: 'map' }).getLayoutManager()?.cut([leaf])
    PaperActions.reset()
  })
  return <MoreTab {...props} />
}

// Maps are known by their ids, also from one test to the next.
afterEach(() => PaperActions.reset())

const ENTRIES = ['Copy branch', 'Cut branch', 'Paste (clipboard as children)']
const findEntry = (name: string) => screen.getByRole('button', { name })
const press = (name: string) => fireEvent.press(findEntry(name))

const all = { 'paper/paperItem': { value: 'YES' } } as const

test.each<[who: string, createdBy: string, PermissionMap, offered: string]>([
  ['a member', 'ann', all, 'Copy, Cut, Paste'],
  [
    'who may delete only their own',
    'ann',
    { ...all, 'paper/paperItem/update/deleted': { value: 'CREATED_BY' } },
    'Copy, Paste',
  ],
  [
    'a visitor who may add branches',
    'me',
    {
      'paper/paperItem/create': { value: 'YES' },
      'paper/paperItem/update': { value: 'CREATED_BY' },
    },
    'Copy',
  ],
  ['a reader', 'me', { paper: { value: 'NO' } }, ''],
])('%s is offered what the clipboard will do', (_who, createdBy, permissions, offered) => {
  openTab(MoreTab, { branch: { createdBy, parentId: 'idea' }, paper: { permissions } })
  press('Copy branch')
  const isOn = (name: string) => !findEntry(name).props.accessibilityState?.disabled
  const words = ENTRIES.filter(isOn).map((name) => name.split(' ')[0])
  expect(words.join(', ')).toBe(offered)
})

test('a branch is not cut with what others have hung on it, where that is theirs to delete', () => {
  const permissions: PermissionMap = {
    ...all,
    'paper/paperItem/update/deleted': { value: 'CREATED_BY' },
  }
  const branch = { createdBy: 'me', parentId: 'idea' }
  const { client } = openTab(MoreTab, { branch, paper: { permissions } })
  press('Copy branch')
  const twig = { type: 'node', paperId: 'map', parentId: 'branch', createdBy: 'ann' }
  act(() => client.hold({ PAPER_ITEM: { twig } }))
  press('Cut branch')
  expect([client.takeSent(), alerts.pop()?.title]).toEqual([[], 'Sorry'])
  act(() => void client.get('PAPER_ITEM', 'twig').set({ createdBy: 'me' }))
  press('Cut branch')
  expect(client.takeSent()).toEqual([['branch', ['/deleted', true]]])
})

test('a double press pastes once', () => {
  jest.useFakeTimers()
  const { client } = openTab(MoreTab, { branch: { parentId: 'idea' } })
  press('Copy branch')
  press('Paste (clipboard as children)')
  press('Paste (clipboard as children)')
  const children = client.entityManager.getCollection('PAPER_ITEM').getChildren('branch')
  expect(children).toHaveLength(1)
  jest.useRealTimers()
})

test('what was cut before the app was started is still there to be pasted, and then nothing says so', () => {
  const { client } = openTab(TabAfterCut, { branch: { parentId: 'idea' } })
  showSnackbar({ text: 'What you cut here still waits.' })
  press('Paste (clipboard as children)')
  expect(client.get('PAPER_ITEM', 'leaf').getParentId()).toBe('branch')
  expect(snackbarState.get()).toBeNull()
})
