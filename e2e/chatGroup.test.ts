import { test } from 'node:test'
import { workshop } from '../service/demo/chats/workshop'
import { chatPath, openChat } from './chats'
import { TABLET, testApp } from './harness'

const app = testApp()

test('what one writes, everybody reads', async () => {
  const path = chatPath(workshop)
  const [ellen, tomas, aiko] = await Promise.all([
    openChat(app, 'ellen', path),
    openChat(app, 'tomas', path, TABLET),
    openChat(app, 'aiko', path),
  ])
  await ellen.say('Who has the long clamps?')
  await Promise.all(
    [tomas, aiko].map((person) => person.text('Who has the long clamps?').waitFor()),
  )
  await tomas.say('Aiko has them')
  await Promise.all([ellen, aiko].map((person) => person.text('Aiko has them').waitFor()))
})
