import { EventBus } from '../../basics/eventBus'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { clipboard } from '../../platform/clipboard/index.node'
import { nextTurn } from '../../platform/turn'
import { tellOfTooManyInvitations } from './tellOfTooManyInvitations'

const pass = () => new Promise<void>((done) => nextTurn(done))

test('addresses that couldn’t be copied are named again, but to nobody else', async () => {
  jest.spyOn(console, 'log').mockReturnValue()
  clipboard.isBarred = true
  tellOfTooManyInvitations(['ann@x.io'])
  pressAlertButton('Copy text')
  await pass()
  expect(alerts.map(({ message }) => message)).toEqual([expect.stringContaining('ann@x.io')])
  pressAlertButton('Copy text')
  EventBus.trigger('loggingOut')
  await pass()
  expect(alerts).toEqual([])
  clipboard.isBarred = false
})

test('addresses that are refused while others are being copied stay', async () => {
  tellOfTooManyInvitations(['ann@x.io'])
  pressAlertButton('Copy text')
  tellOfTooManyInvitations(['ben@x.io'])
  await pass()
  tellOfTooManyInvitations(['cat@x.io'])
  expect(alerts.map(({ message }) => message?.split('\n').slice(2))).toEqual([
    ['ben@x.io', 'cat@x.io'],
  ])
  pressAlertButton('OK')
})
