import type { ChatRow, Line } from '../createChat'

export const groupChats: ChatRow[] = [
  {
    members: ['priya', 'ellen', 'jonas', 'grace'],
    name: 'Opening party',
    lines: [
      { notice: 'CREATED', by: 'priya', hours: 76 },
      ['priya', 'So, who can play an instrument?', 75],
      ['grace', 'My brother has a band. They are loud.', 74],
      ['jonas', 'How loud?', 73.9],
      ['grace', 'The neighbours would have to be invited.', 73.8],
      [
        'ellen',
        'Then we invite the neighbours!',
        50,
        {
          reactions: [
            ['priya', '👍'],
            ['grace', '🥁'],
          ],
        },
      ],
      ['jonas', 'I’ll ask about the street. We may need a permit.', 2],
    ],
  },
  {
    members: ['aiko', 'ellen', 'tomas', 'grace'],
    lines: [
      { notice: 'CREATED', by: 'aiko', hours: 5.1 },
      ['aiko', 'Lunch outside today?', 5],
      ['tomas', 'Yes!', 4.9],
    ],
  },
  {
    members: ['grace', 'ellen', 'marco', 'joao'],
    name: 'Christmas market: who brings what, who stands when, and who has the key to the hut',
    isClosed: true,
    lines: [
      { notice: 'CREATED', by: 'grace', hours: 610 },
      ['marco', 'I bring larch stars, two hundred.', 600],
      { notice: 'MEMBER_REMOVED', by: 'marco', hours: 410, people: ['marco'] },
      ['grace', 'Marco can’t come after all, but his stars can.', 409],
    ],
  },
]

/** What is said about a document, by the document's key. */
export const documentChats: Record<string, Line[]> = {
  autumn: [
    ['ellen', 'The oak is ordered as soon as the sawmill answers.', 52],
    ['tomas', 'I need the boards by the end of next week at the latest.', 51],
    ['aiko', 'New drawings of the chair are in the task.', 29],
    ['priya', 'Lucia asked whether the boathouse has electricity. Does it?', 1.5],
  ],
  shop: [['jonas', 'The electrician comes on Thursday. Someone has to let him in.', 20]],
  year: [['grace', 'I’ve added the Christmas market to the map.', 45]],
  opening: [
    ['priya', '@all Please look at the programme before Friday.', 43],
    ['aiko', 'Is there time for a song?', 42.5],
    [
      'priya',
      'One.',
      42.4,
      {
        reactions: [
          ['aiko', '🎶'],
          ['ellen', '👍'],
        ],
      },
    ],
  ],
  window: [['aiko', 'What about one single chair and nothing else?', 8]],
  catalogue: [
    ['aiko', 'The offer of the printer, for 3,000 copies.', 60, { files: ['offer-printer.pdf'] }],
    ['ellen', 'On the rough paper, please, whatever it costs. Well, almost.', 58],
  ],
}
