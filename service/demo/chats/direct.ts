import type { ChatRow } from '../createChat'

/** Between two people, and the notes that one keeps to oneself. */
export const directChats: ChatRow[] = [
  {
    members: ['ellen', 'priya'],
    lines: [
      ['priya', 'Did you see the shop on Harbour Street? The one with the green door.', 1090],
      ['ellen', 'We are NOT painting it green.', 1089.8],
      ['priya', 'We’ll see :)', 1089.7],
      [
        'priya',
        'The owner says we can have it from the first of the month. 1,450 with heating.',
        1060,
      ],
      ['ellen', 'That’s less than I feared.', 1059],
      ['ellen', 'And the cellar?', 1058.9],
      ['priya', 'Dry. I put my hand on every wall.', 1058.5],
      ['ellen', 'Then let’s do it!', 1050, { reactions: [['priya', '🎉']] }],
      [
        'priya',
        'The lease, to read tonight. Page four is the strange one.',
        1000,
        { files: ['lease.pdf'] },
      ],
      ['ellen', 'What is a “customary goat”?', 980],
      ['priya', 'I asked. The lease is from 1954. There is no goat.', 979],
      ['ellen', 'A pity.', 978.9, { reactions: [['priya', '🐐']] }],
      ['priya', 'Signed! We have a shop.', 912],
      ['ellen', 'We have a shop!!!', 911.9],
      [
        'priya',
        'Jonas measured. It’s 40 cm shorter than on the plan.',
        480,
        { files: ['floor plan.png'] },
      ],
      ['ellen', 'So no long counter.', 479.5],
      ['priya', 'A shorter one, and a bench in the window instead?', 479.4],
      ['ellen', 'Better, even.', 479.3],
      [
        'priya',
        'The paper wants to write about us. They ask for a picture with both of us in it.',
        300,
      ],
      ['ellen', 'Can’t we send one of a chair?', 299.8],
      ['priya', 'No.', 299.7],
      ['ellen', 'I have the keys. Meet me there at nine?', 27],
      ['priya', 'I’ll bring coffee.', 26.8],
      ['ellen', 'It looks larger without the carpet.', 22, { files: ['shopfront.png'] }],
      ['priya', 'And the door looks very green.', 21.9, { reactions: [['ellen', '🙄']] }],
      ['priya', 'The floor people called. They can start a week earlier!', 0.7],
      ['priya', 'Shall I say yes?', 0.6],
    ],
  },
  {
    members: ['ellen', 'tomas'],
    lines: [
      ['tomas', 'The sideboard doors hang straight now. Come and look.', 79],
      ['ellen', 'Beautiful! What was it?', 78],
      ['tomas', 'The hinge. It’s always the hinge.', 77.9],
    ],
  },
  {
    members: ['ellen'],
    lines: [
      ['ellen', 'Alarm code of the new shop: ask Priya, don’t write it down here', 100],
      ['ellen', 'Idea: a bench that is also a ladder. Or was that a dream?', 56],
      ['ellen', 'https://example.com/joinery', 33],
    ],
  },
  {
    members: ['joao', 'ellen'],
    lines: [
      ['joao', 'Olá Ellen! The twelve chairs have arrived, not a scratch on them.', 222],
      [
        'joao',
        'My grandmother sat on each of them and chose the fourth.',
        221.9,
        { files: ['chair.png'] },
      ],
      ['ellen', 'Please tell her that the fourth is my favourite as well.', 218],
    ],
  },
  // Before somebody has accepted an invitation, the other one may write already.
  {
    members: ['otto', 'ellen'],
    lines: [
      ['otto', 'Good day, Mrs Marsh. Marco Bellini gave me your name.', 31],
      [
        'otto',
        'We are felling forty ash trees next month and would like to know where they go. Are you interested?',
        30.9,
      ],
    ],
  },
  {
    members: ['viktor', 'ellen'],
    lines: [
      ['viktor', 'BIG DISCOUNT on laser cutters, this week only!!!', 1400],
      ['viktor', 'Hello???', 1390],
      ['viktor', 'I can call you. I have your number.', 1380],
    ],
  },
  {
    members: ['carys', 'ellen'],
    lines: [
      [
        'carys',
        'The bookshop with your shelves! I took more pictures than I meant to.',
        1010,
        { files: ['boathouse.png', 'table.png', 'party.png', 'list of shelves.pdf'] },
      ],
      [
        'ellen',
        'They look as if they had always been there.\n\nThree questions:\n– does the ladder roll?\n– do the lower ones bend?\n– which book did you put in first?',
        1008,
        {
          reactions: [
            ['carys', '❤️'],
            ['carys', '📚'],
          ],
        },
      ],
      [
        'carys',
        'It does, they don’t, and the atlas. What people write about it: https://example.com/bookshops/wales/the-one-with-the-ladder-that-everybody-wants-to-climb?from=letter',
        1006,
      ],
    ],
  },
  // She hasn’t signed up yet, and finds it when she does.
  {
    members: ['ellen', 'lucia'],
    lines: [['ellen', 'Would you take the pictures for our autumn catalogue?', 1100]],
  },
  {
    members: ['sofia', 'ellen'],
    lines: [
      ['sofia', 'The bread boards are sold out. Could you make fifty more?', 1710],
      ['ellen', 'With pleasure, but not before spring.', 1700],
    ],
  },
  {
    members: ['hannah', 'ellen'],
    lines: [['ellen', 'I’m sorry about the stand at the fair. Can we talk?', 2000]],
  },
]
