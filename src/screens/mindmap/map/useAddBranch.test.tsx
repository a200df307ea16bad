import { act, renderHook } from '@testing-library/react-native'
import { i18n } from '../../../i18n/i18n'
import { MapClient } from '../../../models/testing/MapClient'
import { alerts } from '../../../platform/alerts/index.node'
import { hideSnackbar, snackbarState } from '../../../ui/kit/messages/snackbar'
import { addBranch } from '../addBranch'
import { useAddBranch } from './useAddBranch'

test('the name for a branch that can’t be added any more waits for the next place, and the user hears why', async () => {
  const permissions = { paper: { value: 'YES' } } as const
  const client = await MapClient.start(
    { idea: { type: 'mainidea' }, gone: { parentId: 'idea' } },
    { permissions },
  )
  const { entityManager } = client
  const paper = entityManager.getCollection('PAPER').get('map')
  if (!paper) throw new Error('The map is not held')
  const surroundings = { entityManager, navigation: { navigate: jest.fn() }, t: i18n.t }
  const { result } = renderHook(() => useAddBranch({ paper, surroundings, onAdd: jest.fn() }))
  const add = (to: string, text: string) => {
    act(() => result.current.ask(to))
    act(() => result.current.add({ text }))
  }
  act(() => result.current.ask('gone'))
  act(() => void entityManager.getCollection('PAPER_ITEM').remove('gone'))
  act(() => result.current.add({ text: 'Oak' }))
  expect([result.current.isAsking, result.current.text]).toEqual([false, 'Oak'])
  expect(snackbarState.get()?.text).toBe('Somebody has deleted this branch.')
  act(hideSnackbar)
  paper.set({ permissions: {} })
  add('idea', 'Oak')
  expect([alerts.length, result.current.text]).toEqual([1, 'Oak'])
  paper.set({ permissions })
  add('idea', 'Oak')
  expect([result.current.text, paper.get('lastUpdatedBy')]).toEqual(['', 'me'])
  const { models } = client.get('idea').getChildModels(entityManager)
  expect(models.map((branch) => branch.getText())).toEqual(['Oak'])
  await client.written()
})

test('a long text that nobody lays out is far enough from the central idea for its box', async () => {
  const client = await MapClient.start(
    { idea: { type: 'mainidea' } },
    { themeId: 'freehand', layoutType: 'NONE' },
  )
  const add = (text: string) =>
    addBranch(client.entityManager, client.get('idea'), { text, side: 'right' })
  expect([add('Oak'), add('Oak '.repeat(20))].map((branch) => branch?.getX())).toEqual([300, 500])
  await client.written()
})

test('however many branches are added right below one, each stands there', async () => {
  const client = await MapClient.start(
    {
      idea: { type: 'mainidea' },
      one: { parentId: 'idea', relative: { x: 300, y: 0 }, listPosition: 1024 },
      last: { parentId: 'idea', relative: { x: 300, y: 90 }, listPosition: 2048 },
    },
    { themeId: 'box', permissions: { paper: { value: 'YES' } } },
  )
  const { entityManager } = client
  const texts = Array.from({ length: 60 }, (_, at) => `Branch ${at}`)
  for (const text of texts) {
    addBranch(entityManager, client.get('idea'), { text, after: client.get('one') })
  }
  const children = client.get('idea').getChildModels(entityManager).orderByClockwise('box')
  const between = children.models.slice(1, -1).map((branch) => branch.getText())
  expect([children.first()?.id, between, children.last()?.id]).toEqual([
    'one',
    texts.toReversed(),
    'last',
  ])
  await client.written()
})
