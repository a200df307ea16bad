/*
 * Supplies the branches that createMap turns into maps: a varied one, one of line kinds and one
 * grown to a wanted number. The people named here are in createMap's store, as is the linked map
 * other, while the linked id unknown is not. Places in these lists become ids, so moving a branch
 * of opening changes what the gallery's sections centre on or select.
 */
import { createBlock, createContent, styleBlock } from '../../../src/text/richText/draftContent'
import type { Branch } from './createMap'
import { lampPicture, shopPicture } from './drawings'

/** A text whose parts look different. */
function createRichText(parts: [text: string, ...styles: string[]][]) {
  const text = parts.map(([part]) => part).join('')
  const block = createBlock(text, [])
  // Runs along the joined text, so the parts are taken in order, and one without a style still
  // moves it on. Bold covers 0 to 4, the comma and space lead to 6, and leaning gets two ranges,
  // ITALIC and red, both at offset 6 with length 7.
  let offset = 0
  const ranges = parts.flatMap(([part, ...styles]) => {
    const own = styles.map((style) => ({ offset, length: part.length, style }))
    offset += part.length
    return own
  })
  const size = styleBlock(block, 'fontsize-26')
  return createContent([{ ...block, inlineStyleRanges: [size, ...ranges] }])
}

/**
 * The cast to never lets this small object stand where the full type of a reaction is expected.
 */
const vote = (addedBy: string) => ({ emoji: '\u{1F44D}', addedBy }) as never
const comment = (_id: string) => ({ _id, text: 'Yes!', addedBy: 'ann' }) as never

/** Something of everything. */
export const opening: Branch[] = [
  [
    'Guests',
    [
      ['Neighbours', ['The bakery', 'The bookshop', 'Everyone upstairs']],
      ['Customers of the old shop', [], { createdBy: 'ann' }],
      ['The sawmill', [], { comments: [comment('a'), comment('b')] }],
      'The mayor?',
    ],
    { reactions: [vote('ann'), vote('me')] },
  ],
  [
    'Food and drink',
    [
      ['Cinnamon buns', [], { coverImage: { largeUrl: shopPicture }, nodeHeight: 'medium-h' }],
      ['Cider', ['With', 'Without'], { collapsed: true }],
      'Soup, if it’s cold',
    ],
  ],
  [
    'Programme',
    [
      ['17:00 Doors open', [], { description: '<p>Not earlier</p>', comments: [comment('c')] }],
      ['18:00 A short speech', ['Thank the builders', 'No jokes about green doors']],
      [
        'Bold, leaning, below',
        [],
        {
          richText: createRichText([
            ['Bold', 'BOLD'],
            [', '],
            ['leaning', 'ITALIC', 'red'],
            [', '],
            ['below', 'UNDERLINE', 'darkblue'],
          ]),
        },
      ],
    ],
  ],
  [
    'The shop itself',
    [
      [
        'Window',
        ['One warm lamp', 'The reading chair'],
        { coverImage: { largeUrl: lampPicture, imageAlign: 'left', imageSize: 'medium' } },
      ],
      [
        'Floor',
        ['Felt under every leg'],
        { coverImage: { largeUrl: shopPicture, imageAlign: 'top', imageSize: 'large' } },
      ],
      ['Plan of the year', [], { referencedEntity: { type: 'PAPER', _id: 'other' } }],
      ['Somebody else’s map', [], { referencedEntity: { type: 'PAPER', _id: 'unknown' } }],
    ],
  ],
  [
    'Talk to the three customers who asked for oak tables and write down what they say',
    ['Donaudampfschifffahrtsgesellschaft', '秋のコレクションに使う木材の見本を送る'],
  ],
  ['What could go wrong', ['Rain', 'Too few chairs'], { edgeStyle: 'dashed' }],
]

/** Every kind of line. */
export const lines: Branch[] = [
  ['Wave', ['Thin'], { edgeShape: 'wave' }],
  ['Zigzag', ['Thin'], { edgeShape: 'zigzag' }],
  ['Dotted', ['Thin'], { edgeStyle: 'dotted' }],
  ['Dashed', ['Thin'], { edgeStyle: 'dashed' }],
  ['Arrows', ['Thin'], { arrowStartStyle: 'arrow', arrowEndStyle: 'arrow' }],
  ['Dots', ['Thin'], { arrowStartStyle: 'dot', arrowEndStyle: 'dot' }],
  ['Two colours', ['Thin'], { edgeStartColour: '#F24E54', edgeEndColour: '#169AFF' }],
  ['Out of nothing', ['Thin'], { edgeStartColour: 'transparent' }],
]

/** A map of that many branches. */
export function createLargeMap(count: number): Branch[] {
  // Shared by all levels of the recursion, so the limit counts the whole map. The tree has room
  // for 8 + 40 + 200 + 1000 = 1248 branches, and a larger count stops there.
  let made = 0
  const grow = (depth: number): Branch[] => {
    const branches: Branch[] = []
    for (let i = 0; i < (depth === 0 ? 8 : 5) && made < count; i++) {
      made += 1
      // Numbered before its children grow, so the map fills one main branch after another. Of
      // 1000, six full ones take 156 each, 936 in all; the seventh gets the last 64, and there is
      // no eighth.
      const text = `Idea ${made}`
      branches.push(depth < 3 ? [text, grow(depth + 1)] : text)
    }
    return branches
  }
  return grow(0)
}
