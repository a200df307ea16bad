import type { MapRow } from '../createMap'
import { taskId } from '../taskId'
import { everythingWeMake } from './everythingWeMake'
import { olderMaps } from './olderMaps'
import { openingDay } from './openingDay'
import { publicMaps } from './publicMaps'

export const maps: MapRow[] = [
  {
    key: 'year',
    name: 'Our Year',
    members: ['ellen', 'priya', 'tomas', 'aiko', 'jonas', 'grace'],
    created: 70,
    touched: 0.2,
    themeId: 'speed',
    more: { thumbnailPalette: 'PALETTE_26' },
    branches: [
      [
        'Spring',
        [
          ['Garden benches', ['Larch', 'Without paint']],
          'Spring fair',
          ['Workshop open day', ['Children build a birdhouse', 'Coffee from next door']],
        ],
        { votes: ['tomas'] },
      ],
      [
        'Summer',
        ['Two weeks closed', ['Repair everything', ['Table saw', 'Roof over the wood store']]],
      ],
      [
        'Autumn',
        [
          [
            'New collection',
            [
              ['Reading chair', [], { tasks: [taskId('autumn', 'Sketch the reading chair')] }],
              'Sideboard',
              'Side table',
            ],
            { picture: 'chair', votes: ['ellen', 'priya', 'aiko'] },
          ],
          ['New shop', ['Opening party']],
        ],
        {
          notes:
            '<p>This is where most of the year’s money comes from. <b>No other projects!</b></p>',
        },
      ],
      [
        'Winter',
        [
          ['Small gifts', ['Chopping boards', 'Candle holders', 'Coat hooks from offcuts']],
          [
            'Christmas market',
            [],
            { comments: [['grace', 'I can stand there both weekends.', 44]] },
          ],
        ],
      ],
    ],
    ideas: ['Rent out the workshop on Sundays', 'A bench for the school next door'],
    relationships: [['Coat hooks from offcuts', 'Repair everything']],
  },
  {
    key: 'chair',
    name: 'What Makes a Good Chair?',
    members: ['aiko', 'ellen', 'tomas'],
    created: 25,
    touched: 1.5,
    themeId: 'organic_v2',
    layoutType: 'PARTIAL',
    more: { thumbnailPalette: 'PALETTE_8' },
    branches: [
      [
        'Comfort',
        ['Seat height', 'Angle of the back', 'Somewhere for the elbows'],
        { votes: ['ellen'] },
      ],
      ['Strength', ['Joints', ['Wood', ['Ash bends', 'Oak lasts']]]],
      ['Looks', ['From behind, too', 'Grows old well']],
      [
        'Price',
        ['Hours of work', 'Material'],
        { comments: [['tomas', 'Eleven hours at the moment. Too many.', 31]] },
      ],
      ['Around it', ['Fits under the table', 'Light enough to lift']],
    ],
  },
  {
    key: 'customers',
    name: 'Who Buys from Us',
    members: ['priya', 'ellen', 'grace'],
    created: 90,
    touched: 12,
    themeId: 'radial',
    more: { thumbnailPalette: 'PALETTE_14' },
    branches: [
      ['Families', ['Big tables', 'Easy to clean']],
      ['Young couples', ['First own flat', 'Pay in parts']],
      ['Cafés', ['Twenty chairs at once', 'Repairs']],
      ['Architects', ['Made to measure', 'Samples of wood']],
      ['Holiday homes', ['Delivery to the coast']],
      ['Collectors', ['Numbered pieces']],
    ],
  },
  {
    key: 'table',
    name: 'From Tree to Table',
    members: ['tomas', 'ellen', ['jonas', 'READ_ONLY']],
    created: 140,
    touched: 30,
    themeId: 'flowchart',
    more: { thumbnailPalette: 'PALETTE_25' },
    branches: [
      ['Fell in winter', [['Saw into boards', [['Dry for two years', ['Measure the moisture']]]]]],
      ['Plane and glue', [['Legs and frame', ['Oil three times']]]],
    ],
  },
  everythingWeMake,
  openingDay,
  ...publicMaps,
  ...olderMaps,
]
