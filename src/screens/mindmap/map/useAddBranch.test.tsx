import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { i18n } from '../../../i18n/i18n'
import { MapClient } from '../../../models/testing/MapClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { Button } from '../../../ui/kit/Button'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { Backdrop } from '../../../ui/kit/layers/Backdrop'
import { snackbarState } from '../../../ui/kit/messages/snackbar'
import { addBranch } from '../addBranch'
import { AddBranchDialog } from './AddBranchDialog'
import { useAddBranch } from './useAddBranch'

const surround = (client: MapClient) => ({
  entityManager: client.entityManager,
  navigation: { navigate: jest.fn() },
  t: i18n.t,
})

function Adding({ client }: { client: MapClient }) {
  const [paper] = client.entityManager.getCollection('PAPER').models
  const surroundings = surround(client)
  const { ask, add, ...dialog } = useAddBranch({ paper, surroundings, onAdd() {} } as never)
  return (
    <KitProvider>
      <Button label="below gone" onPress={() => ask('gone')} />
      <Button label="below idea" onPress={() => ask('idea')} />
      <AddBranchDialog isVisible={dialog.isAsking} keepAs={dialog.keepAs} onClose={add} />
    </KitProvider>
  )
}

test('the name of a new branch outlives its screen, and can be copied once its place or the right has gone', async () => {
  const permissions = { paper: { value: 'YES' } } as const
  const client = await MapClient.start(
    { idea: { type: 'mainidea' }, gone: { parentId: 'idea' } },
    { permissions },
  )
  const { entityManager } = client
  appInstance.controller = { entityManager } as never
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Branch name'), text)
  const read = () => screen.getByLabelText('Branch name').props.value
  const pass = () => act(() => new Promise((done) => setTimeout(done, 400)))
  render(<Adding client={client} />)
  press('below gone')
  type('Oak')
  act(() => void entityManager.getCollection('PAPER_ITEM').remove('gone'))
  await pass()
  expect(screen.queryByLabelText('Branch name')).toBeNull()
  expect(snackbarState.get()?.text).toBe('Somebody has deleted this branch.')
  expect(alerts.map(({ message }) => message)).toEqual(['Oak'])
  pressAlertButton('Discard')

  press('below idea')
  type('Ash')
  screen.unmount()
  render(<Adding client={client} />)
  press('below idea')
  expect(read()).toBe('Ash')
  act(() => screen.UNSAFE_getByType(Backdrop).props.onPress())
  press('below idea')
  expect(read()).toBe('Ash')
  const [paper] = entityManager.getCollection('PAPER').models
  press('Add Branch')
  press('below idea')
  expect(read()).toBe('')
  type('Elm')
  paper?.set({ permissions: {} })
  press('Add Branch')
  await pass()
  expect(alerts.map(({ title, message }) => [title, message])).toEqual([
    ['Sorry', "You don't have permission to perform this action."],
    ['What you were writing here wasn’t sent', 'Elm'],
  ])
  const { models } = client.get('idea').getChildModels(entityManager)
  expect(models.map((branch) => branch.getText())).toEqual(['Ash'])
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
