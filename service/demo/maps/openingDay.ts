import type { MapRow } from '../createMap'
import { taskId } from '../taskId'

/** The map that the team works in these days, with something of everything on its branches. */
export const openingDay: MapRow = {
  key: 'opening',
  name: 'Opening Day',
  members: ['priya', 'ellen', 'grace', 'jonas', 'aiko'],
  created: 16,
  touched: 0.4,
  themeId: 'organic_v2',
  layoutType: 'PARTIAL',
  more: { thumbnailPalette: 'PALETTE_17' },
  main: { style: { sticker: 'sticker_14' } },
  branches: [
    [
      'Guests',
      [
        ['Neighbours', ['The bakery', 'The bookshop', 'Everyone upstairs']],
        ['Customers of the old shop', [], { files: ['guest-list.csv'] }],
        ['The sawmill', [], { comments: [['ellen', 'They come with four people, at least.', 21]] }],
        'The mayor?',
      ],
      { votes: ['priya', 'ellen'], style: { strokeColour: '#169AFF', edgeStartColour: '#169AFF' } },
    ],
    [
      'Food and drink',
      [
        [
          'Cinnamon buns',
          [],
          {
            picture: 'cafe',
            votes: ['priya', 'ellen', 'grace', 'jonas', 'aiko'],
            comments: [
              ['grace', 'Sofia bakes them if we lend her the van. @ellen, is that all right?', 18],
              ['ellen', 'Of course!', 17, { reactions: [['grace', '🎉']] }],
            ],
          },
        ],
        ['Cider', ['With', 'Without']],
        'Soup, if it’s cold',
      ],
      { style: { boxShape: 'cloud', fillStartColour: '#fbe199', fillEndColour: '#fbe199' } },
    ],
    [
      'Programme',
      [
        ['17:00 Doors open', [], { tasks: [taskId('shop', 'Opening party')] }],
        ['18:00 A short speech', ['Thank the builders', 'No jokes about green doors']],
        ['18:15 Music', ['Grace’s brother and his band'], { style: { edgeStyle: 'dashed' } }],
        '22:00 Good night',
      ],
      {
        notes:
          '<p>Between the points there is time to <b>look at the furniture</b>. That’s what the evening is for.</p>',
      },
    ],
    [
      'The shop itself',
      [
        [
          'Window',
          ['One warm lamp', 'The reading chair'],
          {
            picture: 'shopfront',
            pictureStyle: { imageAlign: 'top', imageSize: 'large' },
            links: [['Twelve windows to learn from', 'https://example.com/windows']],
          },
        ],
        ['Floor', ['Oil it twice', 'Felt under every leg'], { collapsed: true }],
        ['Plan', [], { picture: 'floor plan', pictureStyle: { hideText: true } }],
      ],
      {
        files: ['floor-plan.pdf', 'permit.pdf'],
        style: { boxShape: 'box', strokeColour: '#FB8E00' },
      },
    ],
    [
      'What could go wrong',
      [
        ['Rain', ['Two tents from the fair']],
        ['Too many people', ['Open the back room']],
        ['Nobody comes', ['More buns for us']],
      ],
      { collapsed: true, style: { textColour: '#F24E54' } },
    ],
  ],
  relationships: [['Rain', 'Soup, if it’s cold']],
  categories: [
    ['Ask this week', ['#a1d6ff', '#169AFF'], ['Neighbours', 'The sawmill']],
    ['From the old shop', ['transparent', '#7BDA42'], ['Window']],
  ],
}
