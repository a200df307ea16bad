import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import { MapClient } from '../../models/testing/MapClient'
import type { Style } from './Style'
import { Box } from './tables/Box'
import { DescendingColour } from './tables/DescendingColour'
import { Direction } from './tables/Direction'
import { Dsa } from './tables/Dsa'
import { Line } from './tables/Line'
import { Organic } from './tables/Organic'
import { OrganicV2 } from './tables/OrganicV2'
import { Speed } from './tables/Speed'

/** A chain of branches below the central idea, of which the first was made tenth. */
const chain: Record<string, Partial<PaperItemAttributes>> = {
  0: { type: 'mainidea' },
  1: { parentId: '0', creationIndex: 9 },
  2: { parentId: '1' },
  3: { parentId: '2' },
  4: { parentId: '3' },
  5: { parentId: '4' },
  6: { parentId: '5' },
  7: { parentId: '6' },
}

/** Gives all items their look, the oldest first, as a map does. */
async function apply(style: typeof Style, items = chain) {
  const client = await MapClient.start(items)
  for (const item of client.entityManager.getCollection('PAPER_ITEM')) {
    item.setStyleProps(style.getStyleProperties(client.entityManager, item))
  }
  await client.written()
  return (id: number | string) => {
    const { textProperties, ...values } = client.get(`${id}`).styleProps
    return { ...values, size: textProperties?.size }
  }
}

const fill = (colour: string) => ({ fillStartColour: colour, fillEndColour: colour })
const edge = (colour: string) => ({ edgeStartColour: colour, edgeEndColour: colour })

test('Box', async () => {
  const look = await apply(Box)
  const idea = { strokeColour: '#BABABA', textColour: '#3A3A3C', boxShape: 'rounded', size: 24 }
  expect(look(0)).toEqual({ ...idea, ...fill('#FFFFFF') })
  const shape = { edgeWidth: 2, edgeShape: 'curve', edgeStyle: 'solid', boxShape: 'rounded' }
  const line = { ...shape, arrowStartStyle: 'straight', arrowEndStyle: 'straight' }
  const colours = { strokeColour: '#7BDA42', ...edge('#7BDA42') }
  const main = { ...line, ...colours, ...fill('#99E06F'), textColour: '#FFFFFF' }
  expect(look(1)).toEqual({ ...main, size: 18 })
  const branch = { ...line, ...colours, ...fill('#FFFFFF'), textColour: '#3A3A3C' }
  expect([look(2), look(3), look(7)]).toEqual([
    { ...branch, size: 14 },
    { ...branch, size: 12 },
    { ...branch, size: 12 },
  ])
})

test('Speed and Dsa', async () => {
  const speed = await apply(Speed)
  const dsa = await apply(Dsa)
  expect([speed(0).size, speed(3).size, dsa(7).size]).toEqual([30, 18, 18])
  expect(speed(4)).toMatchObject({
    strokeColour: '#FB8E00',
    ...edge('#FB8E00'),
    ...fill('#FFFFFF'),
  })
  expect(dsa(4)).toMatchObject({ strokeColour: '#FB8E00', ...fill('transparent') })
})

test('Line: each line begins in the colour in which the one before it ends', async () => {
  const look = await apply(Line, { ...chain, 1: { parentId: '0', creationIndex: 2 } })
  expect(look(1)).toMatchObject({
    edgeStartColour: '#FCA302',
    edgeEndColour: '#F5B500',
    strokeColour: '#F5B500',
    textColour: '#DA6400',
    edgeWidth: 4,
    boxShape: 'oval',
    ...fill('transparent'),
  })
  const below = { ...edge('#F5B500'), edgeWidth: 2, strokeColour: 'transparent' }
  expect([look(2), look(5)]).toMatchObject([below, below])

  const floating = await apply(Line, { root: { strokeColour: 'red' }, child: { parentId: 'root' } })
  expect(floating('child').edgeStartColour).toBe('red')
})

test('Direction', async () => {
  const look = await apply(Direction)
  const arrow = { arrowStartStyle: 'none', arrowEndStyle: 'arrow', textColour: '#3A3A3C' }
  const colours = { edgeStartColour: 'transparent', edgeEndColour: '#7BDA42' }
  const expected = { ...arrow, ...colours, ...fill('transparent'), strokeColour: 'transparent' }
  expect([look(1), look(3)]).toMatchObject([expected, expected])
})

test('DescendingColour', async () => {
  const look = await apply(DescendingColour)
  expect([0, 1, 6, 7].map((depth) => look(depth).strokeColour)).toEqual([
    '#BABABA',
    '#4DC9FF',
    '#767676',
    '#4DC9FF',
  ])
  expect([look(0).textColour, look(6).textColour]).toEqual(['rgba(0,0,0,0.8)', '#FFFFFF'])
  expect(look(2)).toMatchObject({ ...edge('#99E06F'), fillEndColour: '#99E06F', size: 14 })
})

test('Organic: a branch takes the own colour of its parent, in other styles that of the table', async () => {
  const items = { ...chain, 1: { ...chain[1], strokeColour: 'red' } }
  const organic = await apply(Organic, items)
  expect(organic(3)).toMatchObject({
    strokeColour: 'red',
    ...edge('#7BDA42'),
    ...fill('#FFFFFF'),
    boxShape: 'none',
    edgeShape: 'tapered',
  })
  expect([organic(0).boxShape, organic(1).fillEndColour]).toEqual(['stadium', '#a9e0a2'])
  expect((await apply(OrganicV2, items))(1).fillEndColour).toBe('#FFFFFF')
  expect((await apply(Box, items))(3).strokeColour).toBe('#7BDA42')
})

test('a main branch that was not counted when it was made goes by its place among its siblings', async () => {
  const children = { a: { parentId: 'idea' }, b: { parentId: 'idea' }, c: { parentId: 'idea' } }
  const client = await MapClient.start({ idea: { type: 'mainidea' }, ...children })
  await client.written()
  const items = client.entityManager.getCollection('PAPER_ITEM')
  const added = items.build({ type: 'node', paperId: 'map', parentId: 'idea' })
  expect(['b', 'c'].map((id) => Box.getIndex(client.entityManager, client.get(id), 1))).toEqual([
    1, 2,
  ])
  expect(Box.getIndex(client.entityManager, added, 1)).toBe(3)
  expect(Box.getStyleProperty(client.entityManager, added, 'strokeColour')).toBe('#F24E54')
  expect(Box.getStyleProperty(client.entityManager, added, 'text' as never)).toBeNull()
  items.add(added)
  items.remove(client.get('a'))
  expect(Box.getIndex(client.entityManager, added, 1)).toBe(2)
})

test('parents that lead back in a loop end the search', async () => {
  const look = await apply(Line, {
    a: { parentId: 'b' },
    b: { parentId: 'a' },
    c: { parentId: 'c' },
  })
  expect([look('a').strokeColour, look('c').strokeColour]).toEqual(['#69AAFF', '#BABABA'])
})
