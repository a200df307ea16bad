import { PatchBuilder } from '../../entities/PatchBuilder'
import { MapClient } from '../testing/MapClient'
import type { PaperItemAttributes } from './branchAttributes'

const RED = '#ff0000'

test('an item shows its own value, and without one that of the mind map', async () => {
  const client = await MapClient.start({ a: { strokeColour: '#111111' } })
  const item = client.get('a')
  const textProperties = { size: 12 }
  item.setStyleProps({ strokeColour: '#222222', textColour: '#333333', textProperties })
  expect([item.getStrokeColour(), item.getEdgeEndColour()]).toEqual(['#111111', '#111111'])
  expect([item.getTextColour(), item.getFontSize()]).toEqual(['#333333', 12])
  expect(item.getTextProperties()).not.toBe(textProperties)
  item.updateProperty(client.entityManager, 'strokeColour', null)
  expect(item.getEdgeEndColour()).toBe('#222222')
  expect([item.getBoxShape(), item.isBoxBranch()]).toEqual([undefined, false])
  item.updateProperty(client.entityManager, 'referencedEntity', { type: 'PAPER', _id: 'other' })
  expect([item.getBoxShape(), item.isBoxBranch()]).toEqual(['rounded', true])
  await client.written()
})

test('an address is no colour', async () => {
  const address = 'url(//a.test)'
  const colours = {
    ...{ textColour: address, strokeColour: address, edgeStartColour: address },
    ...{ edgeEndColour: address, fillStartColour: address, fillEndColour: address },
  }
  const item = (await MapClient.start({ a: colours })).get('a')
  expect([
    ...[item.getTextColour(), item.getStrokeColour(), item.getEdgeStartColour()],
    ...[item.getEdgeEndColour(), item.getFillStartColour(), item.getFillEndColour()],
  ]).toEqual(Array(6).fill(undefined))
})

test('a setter writes only what an item can have, and logs the rest', async () => {
  const client = await MapClient.start({ a: { textColour: RED, text: 'x', boxShape: 'box' } })
  const { entityManager } = client
  const item = client.get('a')
  item.setText(entityManager, 'x')
  item.setFillStartColour(entityManager, null)
  expect(client.takeRefusals()).toEqual([])
  item.setText(entityManager, 5 as never)
  item.setTextColour(entityManager, null)
  item.setWidth(entityManager, Number.NaN)
  item.setScale(entityManager, { x: 1 } as never)
  expect(client.takeRefusals()).toEqual([
    ['PAPER: invalid value for text provided, expected string', 5],
    ['PAPER: invalid value for textColour provided', null],
    ['PAPER: invalid value for width provided, expected Number', Number.NaN],
    ['PAPER: invalid value for scale provided', { x: 1 }],
  ])
  item.setHeight(entityManager, 50)
  expect([item.getHeight(), client.takeSent()]).toEqual([50, []])

  item.setBoxShape(entityManager, null)
  item.setFillColour(entityManager, RED)
  const builder = new PatchBuilder<PaperItemAttributes>()
  item.setEdgeStyle(entityManager, 'dashed', builder)
  expect(client.takeSent()).toEqual([
    ['a', ['/boxShape', null], ['/sticker', null]],
    ['a', ['/fillStartColour', RED]],
    ['a', ['/fillEndColour', RED]],
  ])
  expect([builder.getPatches().length, item.getEdgeStyle()]).toEqual([1, undefined])
  await client.written()
})

const family = {
  idea: { type: 'mainidea' },
  branch: { parentId: 'idea' },
  child: { parentId: 'branch', strokeColour: '#000000' },
  grandchild: { parentId: 'child' },
} as const

test('a colour that is passed on replaces those of the descendants', async () => {
  const client = await MapClient.start(family)
  const { entityManager } = client
  const colours = () => ['child', 'grandchild'].map((id) => client.get(id).getStrokeColour())
  client.get('branch').cascadeStyleProperty(entityManager, 'strokeColour', 'blue', false)
  client.get('idea').setStrokeColour(entityManager, RED, undefined, true)
  expect(colours()).toEqual(['#000000', undefined])
  client.takeSent()

  client.get('branch').setStrokeColour(entityManager, RED, undefined, true)
  expect(client.takeSent()).toEqual([
    ['branch', ['/strokeColour', RED]],
    ['child', ['/strokeColour', null]],
  ])
  expect(colours()).toEqual([RED, RED])
  await client.written()
})
