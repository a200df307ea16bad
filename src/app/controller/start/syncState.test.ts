import { needsFullReload, type SyncState } from './syncState'

const state: SyncState = {
  authUserId: 'U1',
  channelId: 'C1',
  sequenceNumber: 100,
  lastSuccessfulInitVersion: '3.12.1.456',
  dbUpdateInProgress: false,
}

test.each<[why: string, stored: Partial<SyncState>, serverIsAt: number, expected: boolean]>([
  ['nothing was missed', {}, 100, false],
  ['the server has lost messages', {}, 99, true],
  ['75 messages can be fetched', {}, 175, false],
  ['76 messages are too many', {}, 176, true],
  ['nobody has loaded yet', { authUserId: null }, 100, true],
  ['the channel is another', { channelId: 'C0' }, 100, true],
  ['nothing was applied yet', { sequenceNumber: null }, 100, true],
  ['the app was updated', { lastSuccessfulInitVersion: '3.12.0.1' }, 100, true],
  ['an update was cut short', { dbUpdateInProgress: true }, 100, true],
  ['the mark was never set', { dbUpdateInProgress: null }, 100, false],
])('%s', (_, stored, sequenceNumber, expected) => {
  const registration = { channelId: 'C1', sequenceNumber }
  expect(needsFullReload(registration, { ...state, ...stored }, '3.12.1.456')).toBe(expected)
})
