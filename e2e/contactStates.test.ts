import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { openForMembers } from '../service/demo/chats'
import { addChat, type ChatRow } from '../service/demo/createChat'
import { Demo } from '../service/demo/Demo'
import type { PersonKey } from '../service/demo/team'
import { newcomerLogin } from '../service/demoLogin'
import type { ChatRecord } from '../service/entities/records'
import { type ChatWindow, chatPath, colleagueLogin, inChat, openChat } from './helpers/chats'
import { startApp, TABLET, testApp } from './helpers/harness'

const choir = chatOf('tomas', 'aiko', 'noor')
const colleagues = chatOf('tomas', 'priya')
const strangers = chatOf('aiko', 'noor')

function chatOf(writer: PersonKey, ...others: PersonKey[]): ChatRow {
  return { members: [writer, ...others], lines: [[writer, 'Who sings on Friday?', 5]] }
}

const app = testApp(() =>
  startApp({
    addData: (context) => {
      const demo = new Demo(context, '')
      for (const chat of [choir, colleagues, strangers]) {
        openForMembers(demo, context.store.get('DISCUSSION', addChat(demo, chat)) as ChatRecord)
      }
    },
  }),
)

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('somebody asks for contact, is refused, blocked, and let in after all', async () => {
  const noor = inChat(await app.openSignedIn({ path: '/chat', login: newcomerLogin }))
  await press(noor.page, 'Get started')
  await press(noor.page, 'Got it')
  await press(noor.page, 'More options')
  await noor.text('Add People').click()
  await noor.page.getByLabel('Add by email address').fill('aiko@tovra.test')
  await noor.page.keyboard.press('Enter')
  await noor.text('1 contact invited').waitFor()
  await noor.text('Contact invite sent').click()
  await press(noor.page, 'DONE')
  await noor.text(/^Aiko Tanaka$/).click()
  await press(noor.page, 'GOT IT')
  await noor.say('May I join the choir?')

  const aiko = inChat(
    await app.openSignedIn({ ...TABLET, path: chatPath(strangers), login: colleagueLogin('aiko') }),
  )
  await press(aiko.page, "Don't know Noor Haddad?")
  await press(aiko.page, 'CANCEL')
  await aiko.text('Do you know Noor Haddad?').waitFor()
  // What is written before the news of the block comes looks sent all the same.
  await app.cutService(noor.page)
  await noor.say('Are you there?')
  // Sooner, it would be the second half of a double press.
  await aiko.page.waitForTimeout(600)
  await press(aiko.page, "Don't know Noor Haddad?")
  await press(aiko.page, 'BLOCK')
  await aiko.text('Contact is blocked').waitFor()
  await app.restoreService(noor.page)
  await noor.text('Contact is unavailable').waitFor()

  const group = chatPath(choir)
  const singers = await Promise.all([
    app.openSignedIn({ path: group, login: newcomerLogin }),
    app.openSignedIn({ path: group, login: colleagueLogin('aiko') }),
  ])
  const [noorSings, aikoSings] = singers.map(inChat)
  await noorSings?.say('I do, on Friday')
  await aikoSings?.text('I do, on Friday').waitFor()
  await Promise.all(singers.map((page) => page.context().close()))

  await press(aiko.page, 'Unblock Contact')
  // "Accept" comes to the same place.
  await aiko.page.waitForTimeout(600)
  await press(aiko.page, 'Accept')
  await press(aiko.page, 'GOT IT')
  await aiko.text('May I join the choir?').waitFor()
  await noor.say('Thank you!')
  await aiko.text('Thank you!').waitFor()
  assert.equal(await aiko.text('Are you there?').count(), 0)
  await noor.page.reload()
  await noor.text('Are you there?').waitFor()
})

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })

async function giveTask({ page }: ChatWindow, task: string): Promise<void> {
  await press(page, 'New Task')
  await page.getByRole('textbox', { name: 'Task name' }).fill(task)
  await press(page, 'ADD')
}

test('what two people give each other to do, both see until it is put away', async () => {
  const path = chatPath(colleagues)
  const [tomas, priya] = await Promise.all([
    openChat(app, 'tomas', path),
    openChat(app, 'priya', path, TABLET),
  ])
  for (const { page } of [tomas, priya]) {
    await press(page, 'GOT IT')
    await tab(page, 'Sent (0)').click()
    await press(page, 'OK')
  }
  await giveTask(tomas, 'Tune the piano')
  await giveTask(priya, 'Copy the notes')
  await tab(tomas.page, 'Sent (1)').waitFor()
  await tab(tomas.page, 'Received (1)').waitFor()
  // A row of tabs takes one press in half a second.
  await priya.page.waitForTimeout(500)
  await tab(priya.page, 'Received (1)').click()

  // Who did it puts it away; both find it in the archive.
  await press(priya.page, 'Tune the piano')
  await press(priya.page, 'Completed')
  await press(priya.page, 'Archive task')
  await priya.text('Task archived!').waitFor()
  await tab(tomas.page, 'Sent (0)').waitFor()
  assert.equal(await tomas.text('Tune the piano').count(), 0)
  await priya.page.goBack()
  await tab(priya.page, 'Received (0)').waitFor()
  for (const { page, text } of [tomas, priya]) {
    // The second half of a double press doesn't hide it again.
    await page.getByRole('button', { name: 'View archived history' }).last().dblclick()
    await text('Tune the piano').waitFor()
    await press(page, 'Hide archived history')
    await text('Tune the piano').waitFor({ state: 'detached' })
  }
  await tab(tomas.page, 'Received (1)').click()
  await tomas.text('Copy the notes').waitFor()
})
