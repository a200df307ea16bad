import type { MapRow } from '../createMap'

/** Open to everybody: one of the team's, where guests take part, and one of somebody else. */
export const publicMaps: MapRow[] = [
  {
    key: 'care',
    name: 'How to Care for Wood',
    members: ['grace', 'ellen', 'tomas'],
    created: 65,
    touched: 6,
    themeId: 'line',
    more: {
      thumbnailPalette: 'PALETTE_19',
      visibility: 'PUBLIC',
      publicPermissions: { addBranch: true, comment: true, vote: true },
    },
    main: { picture: 'table', pictureStyle: { imageAlign: 'top', imageSize: 'large' } },
    branches: [
      ['Every day', ['A soft cloth', 'Wipe water away at once'], { votes: ['tomas'] }],
      [
        'Every year',
        [['Oil', ['Thin, with a cloth', 'Wait a night'], { files: ['oils-we-use.pdf'] }]],
      ],
      [
        'Accidents',
        [
          ['Red wine', ['Salt, then soap']],
          ['A hot pan', ['Sand lightly', 'Oil again']],
          [
            'A scratch',
            [],
            { comments: [['grace', 'Half a walnut, rubbed along it. Really!', 150]] },
          ],
        ],
      ],
      ['Never', ['Steam', 'Furniture polish with silicone']],
    ],
  },
  {
    key: 'woods',
    name: 'Woods of the Alps',
    members: ['marco'],
    created: 80,
    touched: 20,
    themeId: 'organic_v2',
    more: { thumbnailPalette: 'PALETTE_5', visibility: 'PUBLIC' },
    branches: [
      ['Larch', ['Outdoors without paint', 'Reddish']],
      ['Stone pine', ['Smells good', 'Easy to carve']],
      ['Maple', ['Hard', 'Almost white']],
    ],
  },
]
