import { type Items, startEngine } from '../testing/startEngine'
import { cleanUp } from './cleanUp'

const items = {
  idea: { type: 'mainidea', relative: { x: 500, y: 500 } },
  a: { parentId: 'idea', relative: { x: 900, y: -700 }, controlPoints: [{ x: 0.5, y: 0.3 }] },
  b: {
    parentId: 'a',
    relative: { x: 40, y: 300 },
    coverImage: { largeUrl: 'a.png', position: { x: 1, y: 1 }, rotation: 20 },
  },
} satisfies Items

test.each([
  ['PARTIAL', ['UPDATE_ENTITY', 'UPDATE_ENTITY', 'SYNC_POSITIONS', 'UPDATE_LAYOUT']],
  ['NONE', ['UPDATE_ENTITY', 'UPDATE_ENTITY', 'UPDATE_LAYOUT']],
  ['FULL', []],
])('a map of type %s is tidied up for everybody', async (layoutType, expected) => {
  const { client, engine } = await startEngine(items, { themeId: 'organic', layoutType })
  engine.performLayout()
  const before = client.messages.length
  cleanUp(engine)
  const sent = client.messages.slice(before)
  expect(sent.map(({ type }) => type)).toEqual(expected)
  expect(engine.mindMap.get('layoutType')).toBe(layoutType)
  const records = (sent.at(-1)?.data as { paperItems: object[] } | undefined)?.paperItems
  expect(records).toEqual(
    records && [
      expect.objectContaining({ paperItemId: 'a', controlPoints: null }),
      expect.objectContaining({ paperItemId: 'b', coverImage: { position: null, rotation: null } }),
    ],
  )
  expect(client.get('a').getY()).not.toBe(expected.length > 0 ? -700 : null)
})

test('texts on lines get the same room in a map that is not laid out otherwise', async () => {
  const texts = ['Ash', 'Wood and glue', 'Oak', 'A rather long idea about chairs', 'Elm']
  const branches = texts.map((text, i) => [
    text,
    { parentId: 'idea', relative: { x: 300, y: 10 * i }, text },
  ])
  const tidyUp = async (layoutType: string) => {
    const map = { idea: items.idea, ...Object.fromEntries(branches) }
    const { client, engine } = await startEngine(map, { themeId: 'organic', layoutType })
    engine.performLayout()
    cleanUp(engine)
    await client.written()
    return texts.map((text) => client.get(text).getPosition())
  }
  expect(await tidyUp('NONE')).toEqual(await tidyUp('PARTIAL'))
})
