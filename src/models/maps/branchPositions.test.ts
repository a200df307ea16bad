import { MapClient } from '../testing/MapClient'
import { sendLayout } from './branchMoves'
import type { NodeModel } from './NodeModel'

const map = {
  idea: { type: 'mainidea', relative: { x: 500, y: 300 } },
  branch: { parentId: 'idea', relative: { x: 200, y: -50 } },
  leaf: { parentId: 'branch', relative: { x: 150, y: 10 } },
  old: { parentId: 'branch', position: { x: 300, y: 80 } },
} as const

let client: MapClient

beforeEach(async () => {
  client = await MapClient.start(map)
})

afterEach(() => client.written())

const absolute = (id: string) => [client.get(id).getAbsoluteX(), client.get(id).getAbsoluteY()]

test('places on the canvas follow from the offsets, older items keep theirs', () => {
  client.get('idea').relativeToAbsolute(client.entityManager)
  expect(['idea', 'branch', 'leaf', 'old'].map(absolute)).toEqual([
    [null, null],
    [200, -50],
    [350, -40],
    [300, 80],
  ])
  expect(client.get('old').getPosition()).toEqual({ x: 100, y: 130 })
})

test('what a layout gives stays on this device, in whole numbers, a half going up', () => {
  const [idea, branch] = ['idea', 'branch'].map(client.get, client)
  idea?.setAbsolutePosition(client.entityManager, { x: 100, y: 0 })
  branch?.setAbsolutePosition(client.entityManager, { x: 120.5, y: -40.5 }, true, true)
  expect(branch?.getPosition()).toEqual({ x: 21, y: -40 })
  expect(absolute('leaf')).toEqual([270.5, -30.5])
  expect([idea?.localChange, branch?.localChange]).toEqual([false, true])
  expect(client.takeSent()).toEqual([])
})

test('a move is sent, takes the subtree along and counts from more than a pixel on', () => {
  const branch = client.get('branch')
  branch.setPosition(client.entityManager, { x: 200.5, y: -50 })
  expect(branch.localChange).toBe(false)
  branch.setPosition(client.entityManager, { x: 10 } as never)
  expect(client.takeRefusals()).toEqual([['PAPER: invalid value for position provided', { x: 10 }]])
  branch.setPosition(client.entityManager, { x: 202, y: -50 })
  expect([branch.localChange, absolute('leaf')]).toEqual([true, [352, -40]])
  expect(client.takeSent()).toHaveLength(2)
})

test('mirroring turns a subtree to the other side without sending it', () => {
  client.get('idea').relativeToAbsolute(client.entityManager)
  client.get('branch').flipHorizontal(client.entityManager)
  expect(['branch', 'leaf', 'old'].map((id) => client.get(id).getX())).toEqual([-200, -150, -100])
  expect([absolute('leaf'), client.get('old').localChange]).toEqual([[-350, -40], true])
  expect(client.get('leaf').calculateDepth(client.entityManager, true)).toBe(-2)
  expect(client.takeSent()).toEqual([])
})

test('the others are told where a branch stands, unless it never had a place', () => {
  const branch = client.get('branch') as NodeModel
  expect(branch.createSyncPatch()).toEqual({
    paperItemId: 'branch',
    relative: { x: 200, y: -50 },
    controlPoints: null,
  })
  branch.updateLocal(client.entityManager, 'coverImage', { largeUrl: 'a', rotation: 0 })
  expect(branch.createSyncPatch()?.coverImage).toEqual({ position: null, rotation: null })
  expect((client.get('old') as NodeModel).createSyncPatch()).toBeNull()
})

test('the layout of a large map goes in messages that get everywhere', () => {
  const relative = { x: 1, y: 2 }
  const places = Array.from({ length: 2500 }, (_, index) => ({
    paperItemId: `b${index}`,
    relative,
  }))
  sendLayout('SYNC_POSITIONS', 'map', places, client.entityManager)
  const sent = client.messages.map(({ data }) => (data as { paperItems: unknown[] }).paperItems)
  expect(sent.map(({ length }) => length)).toEqual([1000, 1000, 500])
  expect(sent.flat()).toEqual(places)
})
