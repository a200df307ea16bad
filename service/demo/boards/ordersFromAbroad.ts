import type { BoardRow } from '../createBoard'

/** Customers write in their own languages, and the team keeps their words. */
export const ordersFromAbroad: BoardRow = {
  key: 'abroad',
  name: 'Orders from Abroad · Commandes de l’étranger · 海外からのご注文',
  members: ['ellen', 'jonas', 'aiko'],
  created: 75,
  touched: 4,
  more: { defaultView: null, thumbnailPalette: 'PALETTE_38' },
  categories: [
    {
      name: 'Angefragt',
      style: 2,
      tasks: [
        {
          name: 'Küchentischverlängerungsplatte für den Ferienhausvermieterverein Nordfriesland',
          by: 'jonas',
          assigned: ['jonas'],
          due: 8,
        },
        {
          name: 'Deux fauteuils de lecture, livrés à Rennes avant l’anniversaire de Mme Le Goff',
          assigned: ['ellen'],
          due: 19,
          comments: [['jonas', 'She asks for blue cushions. Do we have any?', 80]],
        },
        {
          name: '喫茶店の椅子を十二脚、座面は少し低めでお願いします',
          by: 'aiko',
          assigned: ['aiko'],
          due: 30,
        },
        { name: '아이 방에 둘 작은 책상 하나, 모서리는 둥글게', by: 'aiko', tags: ['new idea'] },
      ],
    },
    {
      name: 'In lavorazione',
      style: 6,
      tasks: [
        {
          name: 'Panca da giardino in larice per l’agriturismo di Marco',
          status: 'IN_PROGRESS',
          percent: 70,
          assigned: ['ellen'],
          start: -8,
          due: 6,
          tags: ['wood'],
        },
        {
          name: 'Mesa de jantar para doze pessoas, com cadeiras iguais às da avó',
          status: 'IN_PROGRESS',
          assigned: ['ellen', 'jonas'],
          start: 7,
          due: 14,
          size: 'LARGE',
          picture: 'table',
        },
        { name: 'Silff lyfrau i siop Carys yn Aberystwyth', assigned: ['jonas'], due: 21 },
        {
          name: '茶馆的长桌，两米六，白蜡木',
          by: 'aiko',
          assigned: ['aiko'],
          urgency: 'VHIGH',
          due: -2,
        },
      ],
    },
    {
      name: 'Sent',
      style: 11,
      tasks: [
        {
          name: 'Dwa stołki do kuchni, Gdańsk',
          by: 'jonas',
          status: 'COMPLETED',
          completed: 9,
          assigned: ['jonas'],
        },
      ],
    },
  ],
}
