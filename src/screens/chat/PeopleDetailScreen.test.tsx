import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { EntityManager } from '../../entities/EntityManager'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import { alerts } from '../../platform/alerts/index.node'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { KitProvider } from '../../ui/kit/KitProvider'
import { OnboardingContext } from '../../ui/onboarding/OnboardingContext'
import { touch } from '../../ui/testing/touch'
import { PeopleDetailScreen } from './PeopleDetailScreen'
import { createChat } from './testing/createChat'

const guides = {
  seenInfoMessages: ['ANDROID_ONBOARDING_PEOPLE_DIRECT_MESSAGE'],
  addShowOnboardingOverride() {},
  removeShowOnboardingOverride() {},
}

const settle = () => act(() => new Promise<void>((done) => setTimeout(done, 400)))

/** Each way to a screen gives it its parameters anew. */
function draw(discussionId: string) {
  const navigation = { isFocused: () => true, onFocus: () => () => {}, onBlur: () => () => {} }
  const props = { navigation, params: {}, screenProps: {} } as unknown as ScreenProps<'People'>
  return (
    <KitProvider>
      <OnboardingContext value={guides}>
        <PeopleDetailScreen {...props} discussionId={discussionId} />
      </OnboardingContext>
    </KitProvider>
  )
}

async function open(discussionId: string) {
  render(draw(discussionId))
  await settle()
}

/** A service that never answers what the chat itself asks for. */
function createStrangers(chat?: Parameters<typeof createChat>[1]) {
  const client = createChat({}, chat)
  const wait = () => ({ abort() {} })
  client.entityManager.getAPI = () =>
    ({ getDiscussionMessages: wait, getPeopleTasks: wait }) as never
  return client
}

test('whoever gives a task to somebody who is no contact finds back to the messages', async () => {
  createStrangers({ type: 'ONE_TO_ONE' })
  await open('chat')
  expect(screen.queryAllByRole('tab')).toHaveLength(0)
  fireEvent.press(screen.getByLabelText('Send a task'))
  await settle()
  // The dialogs' rows act half a second after they have come.
  await settle()
  fireEvent.press(screen.getByText('CANCEL'))
  await settle()
  fireEvent.press(screen.getByRole('tab', { name: /^Chat/ }))
  await settle()
  screen.getByLabelText('Send a task')
  expect(screen.queryAllByRole('tab')).toHaveLength(0)
})

test.each([
  [200, 1],
  [403, 0],
])('with a person for whom the service answers %i, %i chats begin', async (status, count) => {
  const client = createStrangers()
  const ann = client.get('USER', 'ann')
  const answer: EntityManager['retrieveEntity'] = ({ type, success, error }) => {
    setImmediate(() => {
      if (type === 'USER' && status === 200) success(ann as never)
      else error?.({ status: type === 'USER' ? status : 404, body: null })
    })
    return undefined
  }
  client.entityManager.retrieveEntity = answer
  await open(generateDiscussionUuid(['me', 'ann']))
  const begun = client.entityManager.getCollection('DISCUSSION').filterByType('ONE_TO_ONE')
  expect(begun).toHaveLength(count)
  expect(screen.queryAllByText('Chat not found')).toHaveLength(1 - count)
})

test('a double press that unblocks somebody doesn’t accept their invitation, too', async () => {
  const client = createStrangers({ type: 'ONE_TO_ONE' })
  const me = client.get('USER', 'me')
  const contact = { userId: 'ann', status: 'INVITE_RECEIVED', blockedBy: 'me' } as const
  me.set({ contacts: [contact] })
  await open('chat')
  const press = (name: string) => touch(screen.getByRole('button', { name }))
  press('Unblock Contact')
  press('Accept')
  expect(me.getContact('ann')).toMatchObject({ status: 'INVITE_RECEIVED', blockedBy: null })
  await settle()
  press('Accept')
  expect(me.getContact('ann')?.status).toBe('CURRENT')
})

test('whoever is blocked while writing can copy the words', async () => {
  const client = createStrangers({ type: 'ONE_TO_ONE' })
  await open('chat')
  fireEvent.changeText(screen.getByLabelText(/^Message /), 'One more thing')
  const contact = { userId: 'ann', status: 'CURRENT', blockedBy: 'ann' } as const
  act(() => void client.get('USER', 'me').set({ contacts: [contact] }))
  await settle()
  expect(alerts.map(({ message }) => message)).toEqual(['One more thing'])
})

test('the news of a message lead to it also where the chat is open with its tasks', async () => {
  const client = createStrangers({ type: 'ONE_TO_ONE' })
  const contacts = [{ userId: 'ann', status: 'CURRENT' }]
  client.get('USER', 'me').set({ contacts, discussions: { chat: {} } } as never)
  await open('chat')
  fireEvent.press(screen.getByRole('tab', { name: /^Sent/ }))
  await settle()
  screen.rerender(draw('chat'))
  await settle()
  screen.getByRole('tab', { name: /^Sent/, selected: true })
  const createdAt = new Date().toISOString()
  const message = { type: 'USER', discussionId: 'chat', createdBy: 'ann', createdAt, text: 'Hi' }
  await act(async () => {
    client.hold({ DISCUSSION_MESSAGE: { hi: message } })
    client.get('DISCUSSION', 'chat').set('lastDiscussionMessageCreatedAt', createdAt)
  })
  screen.rerender(draw('chat'))
  await settle()
  screen.getByRole('tab', { name: /^Chat/, selected: true })
})
