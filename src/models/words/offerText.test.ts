import { keepDraft, listDrafts } from '../../basics/disk/drafts'
import { EventBus } from '../../basics/eventBus'
import { alerts, pressAlertButton, writer } from '../../platform/alerts/index.node'
import { clipboard } from '../../platform/clipboard/index.node'
import { findSentTexts, keepSentText, offerTextsAt, withdrawOffers } from './leftTexts'
import { offerText } from './offerText'

const getShown = () => alerts.map(({ title, message }) => [title, message])
const pass = () => jest.advanceTimersByTimeAsync(1000)

beforeEach(() => jest.useFakeTimers())

test('texts that come together share a dialog, and later ones wait for its answer', async () => {
  const forgotten: string[] = []
  const offer = (text: string, title?: string) => offerText(text, () => forgotten.push(text), title)
  offer('Oak')
  offer('Ash', 'Somebody has deleted this item.')
  offer('Oak')
  await pass()
  for (const text of ['Elm', 'Yew']) offer(text)
  await pass()
  expect(getShown()).toEqual([['What you wrote couldn’t be saved', 'Oak\n\nAsh']])
  pressAlertButton('Copy text')
  await pass()
  expect([clipboard.text, forgotten]).toEqual(['Oak\n\nAsh', ['Oak', 'Ash', 'Oak']])
  expect(getShown()).toEqual([['What you were writing here wasn’t sent', 'Elm\n\nYew']])

  // There was no time to paste the first ones.
  pressAlertButton('Copy text')
  await pass()
  expect(clipboard.text).toBe('Oak\n\nAsh\n\nElm\n\nYew')
  jest.advanceTimersByTime(60_000)
  offer('Fir')
  await pass()
  pressAlertButton('Copy text')
  expect(clipboard.text).toBe('Fir')
})

test('whoever is writing elsewhere is asked when they pause', async () => {
  alerts.length = 0
  writer.isWriting = true
  offerText('Yarrow')
  await pass()
  expect(getShown()).toEqual([])
  writer.isWriting = false
  await pass()
  expect(getShown()).toEqual([['What you were writing here wasn’t sent', 'Yarrow']])
  pressAlertButton('Discard')
})

test('what was sent before somebody typed on isn’t offered once more', async () => {
  keepDraft('U1', 'text:B1', 'Cider, mulled')
  offerTextsAt('U1', ['text:B1'])
  await pass()
  pressAlertButton('Copy text')
  await pass()
  for (const [name, text] of [
    ['text', 'Cider'],
    ['notes', 'Two barrels'],
  ] as const) {
    keepSentText('U1', { text, name, entityType: 'PAPER_ITEM', entityId: 'B1', status: null })
  }
  const places = findSentTexts('U1').map(([place]) => place)
  offerTextsAt('U1', places)
  await pass()
  expect(getShown().map(([, message]) => message)).toEqual(['Two barrels'])
  pressAlertButton('Discard')
  expect(listDrafts('U1')).toEqual([])
})

test('a picture in notes is offered by its address, also where it stands alone', async () => {
  const address = 'https://example.org/files/1/picture.png?a=1&b=2'
  const picture = `<p><img src="${address.replace('&', '&amp;')}"></p>`
  keepDraft('U1', 'notes:B3', { html: picture, begun: '' })
  keepDraft('U1', 'notes:B4', { html: `${picture}<p>Plan</p>`, begun: '' })
  offerTextsAt('U1', ['notes:B3', 'notes:B4'])
  await pass()
  expect(getShown().map(([, message]) => message)).toEqual([`${address}\n\nPlan\n${address}`])
  pressAlertButton('Discard')
})

test('what was typed on something that is back stays there, whatever becomes of the offer', async () => {
  for (const answer of ['Discard', 'Copy text', null]) {
    keepDraft('U1', 'text:B5', 'Sloe')
    offerTextsAt('U1', ['text:B5'])
    if (answer) await pass()
    withdrawOffers('B5')
    await pass()
    expect(getShown().length).toBe(answer ? 1 : 0)
    if (answer) pressAlertButton(answer)
    await pass()
    expect(listDrafts('U1')).toEqual(['text:B5'])
  }
  // Some of it is sent, and comes too late for another deletion.
  keepDraft('U1', 'text:B5', null)
  const place = { entityType: 'PAPER_ITEM', entityId: 'B5', name: 'text' } as const
  keepSentText('U1', { ...place, text: 'Slo', status: null })
  offerTextsAt('U1', ['sent:B5:text'])
  await pass()
  expect(getShown().map(([, message]) => message)).toEqual(['Slo'])
  pressAlertButton('Discard')
})

test('a comment that was sent is offered also after a longer one that wasn’t', async () => {
  keepDraft('U1', 'B2', 'Not today')
  keepDraft('U1', 'name:B2', 'No or yes?')
  offerTextsAt('U1', ['B2', 'name:B2'])
  await pass()
  pressAlertButton('Discard')
  const place = { entityType: 'PAPER_ITEM', entityId: 'B2', name: 'comments/C1' } as const
  keepSentText('U1', { ...place, text: 'No', status: null })
  offerTextsAt('U1', ['sent:B2:comments/C1'])
  await pass()
  expect(getShown().map(([, message]) => message)).toEqual(['No'])
  pressAlertButton('Discard')
})

test('nobody sees what the one before them wrote', async () => {
  // The dialog of before is open, and one text waits.
  offerText('Oak', () => {})
  EventBus.trigger('loggingOut')
  alerts.length = 0
  await pass()
  expect(getShown()).toEqual([])
  offerText('Ash', () => {})
  await pass()
  expect(getShown()).toEqual([['What you were writing here wasn’t sent', 'Ash']])
})

test('what couldn’t be copied is offered again, but to nobody else', async () => {
  EventBus.trigger('loggingOut')
  alerts.length = 0
  clipboard.isBarred = true
  jest.spyOn(console, 'log').mockReturnValue()
  const forget = jest.fn()
  offerText('Larch', forget)
  await pass()
  pressAlertButton('Copy text')
  await pass()
  expect(getShown()).toEqual([['What you were writing here wasn’t sent', 'Larch']])
  pressAlertButton('Copy text')
  EventBus.trigger('loggingOut')
  await pass()
  expect([getShown(), forget.mock.calls]).toEqual([[], []])
  clipboard.isBarred = false
})
