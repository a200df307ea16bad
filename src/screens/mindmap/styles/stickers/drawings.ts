import { around, box, type Layer, oval, star } from './shapes'

const person = (x: number, colour: Layer[0]): Layer[] => [
  [colour, `M${x - 3.6} 18v-2.6a3.6 3.6 0 0 1 7.2 0V18z`],
  ['skin', oval(x, 8.6, 2.3)],
]

const pot: Layer[] = [
  ['orange', 'M7 15.5h10l-1.3 6.5H8.3z'],
  ['red', box(6.2, 14, 11.6, 2.6, 0.8)],
]

const HEART =
  'M12 20.5C5 15.5 2.5 12 2.5 8.5A4.7 4.7 0 0 1 12 7a4.7 4.7 0 0 1 9.5 1.5c0 3.5-2.5 7-9.5 12z'

/** What each sticker shows, on a grid of 24 × 24. They are stored by name, so none may change its own. */
export const stickerDrawings = {
  signpost: [
    ['brown', box(11, 2, 2, 20)],
    ['blue', 'M5 4h12l3 2.5L17 9H5z'],
    ['orange', 'M19 11H8l-3 2.5L8 16h11z'],
  ],
  trophy: [
    ['orange', 'M6 6H3c0 4 1.5 6 4.5 6M18 6h3c0 4-1.5 6-4.5 6', 1.6],
    ['yellow', 'M6 3h12v6a6 6 0 0 1-12 0z'],
    ['orange', box(11, 14, 2, 4, 0.2)],
    ['ink', box(7, 18, 10, 3)],
    ['white', star(5, 3, 1.3, [12, 8.4])],
  ],
  meeting: [
    ...person(6, 'teal'),
    ...person(18, 'orange'),
    ...person(12, 'blue'),
    ['ink', box(2, 17, 20, 3)],
  ],
  notepad: [
    ['yellow', box(5, 3, 14, 19, 1.5)],
    ['white', box(6.5, 6, 11, 14.5, 0.8)],
    ['ink', 'M9 2v3M12 2v3M15 2v3', 1.2],
    ['grey', 'M8.5 10h7M8.5 13h7M8.5 16h4', 1.2],
  ],
  table: [
    ['white', box(3, 4, 18, 16, 1.5)],
    ['blue', 'M4.5 4h15A1.5 1.5 0 0 1 21 5.5V9H3V5.5A1.5 1.5 0 0 1 4.5 4z'],
    ['grey', 'M3 12.7h18M3 16.3h18M9 9v11M15 9v11', 0.9],
  ],
  notes: [
    ['pink', box(3, 3, 11, 11)],
    ['sky', box(10, 6, 11, 11)],
    ['yellow', box(5, 10, 11, 11)],
    ['ink', 'M7.5 13.5h6M7.5 16.5h4', 1.1],
  ],
  meditation: [
    ['violet', 'M12 9c3 0 4 2 4.5 5l3.5 3-1 1.5-5-2.5H10l-5 2.5L4 17l3.5-3C8 11 9 9 12 9z'],
    ['ink', 'M4 20c0-2 4-3.5 8-3.5s8 1.5 8 3.5z'],
    ['skin', oval(12, 5.5, 2.8)],
  ],
  rocket: [
    ['yellow', 'M9.5 17h5L12 23z'],
    ['red', 'M8 11l-4 4.5V19l5-2.5zM16 11l4 4.5V19l-5-2.5z'],
    ['white', 'M12 1c4 3.5 5 9 3.5 16h-7C7 10 8 4.5 12 1z'],
    ['blue', oval(12, 8.5, 2)],
  ],
  plants: [
    ['leaf', 'M12 14C12 8 9 5 4 5c0 5 3 8 8 9z'],
    ['green', 'M12 14c0-7 3-10.5 8-11 0 6-3 9.5-8 11z'],
    ...pot,
  ],
  sticker_10: [
    ['yellow', 'M12 2a7 7 0 0 1 4 12.7V17H8v-2.3A7 7 0 0 1 12 2z'],
    ['ink', 'M9 19h6M10 21.5h4', 1.8],
    ['white', 'M8.5 8A3.5 3.5 0 0 1 11 5.2', 1.3],
  ],
  sticker_11: [
    ['red', oval(12, 12, 10)],
    ['white', oval(12, 12, 7)],
    ['red', oval(12, 12, 4)],
    ['ink', 'M12 12L20 4', 1.4],
    ['yellow', 'M18 6V3l3-2v2h2l-2 3z'],
  ],
  sticker_12: [
    ['red', HEART],
    ['white', 'M6 9a2.5 2.5 0 0 1 2-2.4', 1.3],
  ],
  sticker_13: [
    ['yellow', star(5, 10.5, 4.6, [12, 12.5])],
    ['orange', oval(10, 12, 0.8) + oval(14, 12, 0.8)],
    ['orange', 'M10 14.5q2 1.8 4 0', 0.9],
  ],
  sticker_14: [
    ['ink', box(4, 2, 1.8, 20, 0.9)],
    ['green', 'M5.8 3.5c5-2 8 2 14 0v9.5c-6 2-9-2-14 0z'],
  ],
  sticker_15: [
    ['red', box(4, 10, 16, 11.5)],
    ['pink', box(3, 7, 18, 4)],
    ['yellow', box(10.5, 7, 3, 14.5, 0.1)],
    ['yellow', 'M12 7C9 7 6.5 5.5 7.5 3.5S11 3.5 12 7zM12 7c3 0 5.5-1.5 4.5-3.5S13 3.5 12 7z', 1.4],
  ],
  sticker_16: [
    ['pink', box(3, 12, 18, 9, 1.5)],
    [
      'white',
      'M3 13.5A1.5 1.5 0 0 1 4.5 12h15a1.5 1.5 0 0 1 1.5 1.5V15q-1.5 2-3 0-1.5 2-3 0-1.5 2-3 0-1.5 2-3 0-1.5 2-3 0-1.5 2-3 0z',
    ],
    ['blue', 'M7.5 7.5V12M12 7.5V12M16.5 7.5V12', 1.5],
    ['orange', oval(7.5, 5, 1, 1.6) + oval(12, 5, 1, 1.6) + oval(16.5, 5, 1, 1.6)],
  ],
  sticker_17: [
    ['ink', 'M8 15q2 4 0 7M16.5 12q-2 5 0 10', 0.8],
    ['blue', oval(16.5, 7.5, 4.5, 5.5)],
    ['red', oval(8, 9.5, 5, 6)],
    ['white', 'M5.5 8.5Q6 6.5 7.5 6', 1.1],
  ],
  sticker_18: [
    ['ink', box(2, 6, 20, 14, 2) + box(8, 3.5, 8, 4)],
    ['white', oval(12, 13, 5)],
    ['blue', oval(12, 13, 3.4)],
    ['yellow', oval(18.5, 9, 1)],
  ],
  sticker_19: [
    ['blue', box(1.5, 5, 21, 15.5)],
    ['white', 'M12 6.5C9.5 4.5 6 4 3 4.5v13.5c3-.5 6.5 0 9 2 2.5-2 6-2.5 9-2V4.5c-3-.5-6.5 0-9 2z'],
    ['grey', 'M12 6.5V20M5.5 8.5q2 0 4 .8M5.5 12q2 0 4 .8M18.5 8.5q-2 0-4 .8M18.5 12q-2 0-4 .8', 1],
  ],
  sticker_20: [
    ['yellow', 'M4.5 15.5L15.5 4.5l4 4L8.5 19.5z'],
    ['pink', 'M15.5 4.5L17.5 2.5a1.8 1.8 0 0 1 2.5 0l1.5 1.5a1.8 1.8 0 0 1 0 2.5l-2 2z'],
    ['skin', 'M4.5 15.5l4 4L2.5 21.5z'],
    ['ink', 'M3.2 19.3l1.5 1.5-2.2.7z'],
  ],
  sticker_21: [
    [
      'skin',
      'M12 2.5C6 2.5 2 6.5 2 12s4.5 9.5 9 9.5c2.5 0 2.5-1.5 2-3-.6-2 .5-3.5 2.5-3.5h3c2 0 3.5-1.5 3.5-4 0-5-4-8.5-10-8.5z',
    ],
    ['red', oval(7, 9, 1.7)],
    ['yellow', oval(12, 6.5, 1.7)],
    ['blue', oval(17, 9, 1.7)],
    ['green', oval(6.5, 14.5, 1.7)],
  ],
  sticker_22: [
    ['violet', 'M9 17.5V5l10-2v12.5', 2.2],
    ['violet', oval(6.5, 17.5, 3.2, 2.6) + oval(16.5, 15.5, 3.2, 2.6)],
  ],
  sticker_23: [
    ['white', box(5, 10, 14, 11)],
    ['red', 'M12 2L23 12H1z'],
    ['brown', box(10, 14.5, 4, 6.5, 0.5)],
    ['yellow', box(6.3, 13.5, 2.6, 2.6, 0.3) + box(15.1, 13.5, 2.6, 2.6, 0.3)],
  ],
  sticker_24: [
    ['red', 'M1.5 12.5L5 11l2.5-5h8.5l3.5 5 3 1.5V18h-21z'],
    ['sky', 'M8.5 7.5h3V11H6.8zM13 7.5h2.3l2.4 3.5H13z'],
    ['ink', oval(6.5, 18, 2.6) + oval(17.5, 18, 2.6)],
    ['grey', oval(6.5, 18, 1.1) + oval(17.5, 18, 1.1)],
  ],
  sticker_25: [
    ['blue', 'M2 12.5L22 3l-5 18-5.5-5.5z'],
    ['sky', 'M22 3L11.5 15.5 9 21l-.5-5.8z'],
  ],
  sticker_26: [
    ['white', 'M11 2v13H3z'],
    ['orange', 'M12.8 5v10H20z'],
    ['brown', 'M2 16.5h20l-3 4.5H5z'],
    ['blue', 'M1 22q2.7-2 5.5 0t5.5 0 5.5 0 5.5 0', 1.4],
  ],
  sticker_27: [
    ['blue', oval(12, 12, 10)],
    [
      'green',
      'M5 5.5l5-2 2 2.5-2.5 3.5L6 10l-1.5 3-2-1A10 10 0 0 1 5 5.5zM13.5 11l5-1 3 2.5c0 3-2 6-4.5 7.5l-2-1.5v-3.5l-2.5-1.5z',
    ],
  ],
  sticker_28: [
    ['orange', around(8, 9.3, (x, y) => oval(x, y, 1.5))],
    ['yellow', oval(12, 12, 6)],
  ],
  sticker_29: [
    ['blue', 'M7.5 17l-1.5 4M12.5 17L11 21M17.5 17L16 21', 1.6],
    [
      'white',
      `${oval(7, 11, 4.5)}${oval(12.5, 8, 5.5)}${oval(17.5, 11.5, 4)}${box(6, 10, 12, 5.5)}`,
    ],
  ],
  sticker_30: [
    ['yellow', 'M15 2.5A10 10 0 1 0 21.5 15 8.5 8.5 0 0 1 15 2.5z'],
    ['white', star(4, 2.4, 0.9, [18.5, 7])],
  ],
  sticker_31: [
    ['violet', 'M15.5 7L23 20.5H9z'],
    ['blue', 'M8.5 3.5L18 20.5H1z'],
    ['white', 'M8.5 3.5l3.3 6-1.8-.5-1.5 1.5L7 9l-1.7.5z'],
  ],
  sticker_32: [
    ['brown', box(10.5, 15, 3, 7, 0.5)],
    ['leaf', 'M12 6l7.5 11h-15z'],
    ['green', 'M12 1.5L17.5 11h-11z'],
  ],
  sticker_33: [
    ['leaf', 'M12 12v10M12 19q4-.5 5-4', 1.7],
    ['pink', around(6, 3.9, (x, y) => oval(x, y, 2.6), [12, 8])],
    ['yellow', oval(12, 8, 2.3)],
  ],
  sticker_34: [
    ['green', 'M3 20.5C1 9 8 3 21.5 2.5 22 15 15 21.5 5.5 18.5z'],
    ['leaf', 'M3 21.5Q7 13 15.5 8.5M8.5 14.3V9.5M9 14h5.5', 1.2],
  ],
  sticker_35: [
    [
      'red',
      'M12 7.5C8 4.5 3 7 3 12.5S7 22 9.5 22c1 0 1.5-.5 2.5-.5s1.5.5 2.5.5C17 22 21 18 21 12.5S16 4.5 12 7.5z',
    ],
    ['brown', 'M12 7.5Q12 4 13.5 2.5', 1.4],
    ['green', 'M13 5.5q1-3.5 5.5-3-1 3.5-5.5 3z'],
  ],
  sticker_36: [
    ['grey', 'M8 2.5q-1.5 1.5 0 3M12 2.5q-1.5 1.5 0 3', 1.2],
    ['orange', 'M17 10h2a2.5 2.5 0 0 1 0 5.5h-2', 1.7],
    ['orange', 'M3 8h14v7a5 5 0 0 1-5 5H8a5 5 0 0 1-5-5z'],
    ['brown', box(4.5, 8, 11, 1.8, 0.5)],
  ],
  sticker_37: [
    ['yellow', 'M3 6.5L12 22.5 21 6.5z'],
    ['orange', 'M2.5 7Q12 0 21.5 7', 2.6],
    ['red', oval(9.5, 9.5, 1.6) + oval(14.5, 10, 1.6) + oval(12, 15, 1.6)],
  ],
  sticker_38: [
    ['orange', 'M7 12h10l-5 10.5z'],
    ['pink', `${oval(12, 7.5, 5.5)}${box(5.5, 10, 13, 3, 1.5)}`],
    ['red', oval(12, 2.6, 1.5)],
  ],
  sticker_39: [
    ['orange', 'M16.5 12L22.5 6.5v11z'],
    ['orange', oval(9.5, 12, 8.5, 6)],
    ['white', 'M10 6.5q3 5.5 0 11', 1.4],
    ['ink', oval(5.5, 10.5, 1.1)],
  ],
  sticker_40: [
    ['ink', 'M4 3l6 4.5H4zM20 3l-6 4.5h6z'],
    ['ink', oval(12, 13, 9, 8)],
    ['yellow', oval(8.5, 11.5, 1.6, 1.9) + oval(15.5, 11.5, 1.6, 1.9)],
    ['pink', 'M10.8 15h2.4L12 16.5z'],
  ],
  sticker_41: [
    ['white', oval(12, 13, 9)],
    ['red', 'M3.5 6.5L7 3.5M20.5 6.5L17 3.5', 2.6],
    ['blue', oval(12, 13, 9), 2],
    ['ink', 'M12 8v5l3.5 2', 1.6],
  ],
  sticker_42: [
    ['white', box(3, 4, 18, 17, 2)],
    ['red', 'M5 4h14a2 2 0 0 1 2 2v4H3V6a2 2 0 0 1 2-2z'],
    ['ink', 'M8 2.5v3.5M16 2.5v3.5', 1.6],
    ['blue', 'M8 15.5l3 2.7 5-5', 1.8],
  ],
  sticker_43: [
    ['blue', box(3, 13, 4.5, 7)],
    ['teal', box(9.7, 8.5, 4.5, 11.5)],
    ['yellow', box(16.5, 3, 4.5, 17)],
    ['ink', 'M2 21.5h20', 1.4],
  ],
  sticker_44: [
    ['violet', 'M11 4a9 9 0 1 0 9 9h-9z'],
    ['yellow', 'M13.5 1.5a9 9 0 0 1 9 9h-9z'],
  ],
  sticker_45: [
    ['orange', oval(15, 15, 7)],
    ['yellow', oval(10, 10, 8)],
    ['orange', oval(10, 10, 5.8), 1],
    ['white', star(5, 3.6, 1.6, [10, 10])],
  ],
  sticker_46: [
    ['ink', 'M8.5 7V4.5h7V7', 1.8],
    ['brown', box(2, 7, 20, 13.5, 2)],
    ['orange', 'M2 12.5q10 4 20 0', 1.4],
    ['yellow', box(10.5, 12.5, 3, 3.5, 0.6)],
  ],
  sticker_47: [
    ['ink', 'M15.5 15.5l6 6', 3],
    ['sky', oval(10, 10, 7.5)],
    ['blue', oval(10, 10, 7.5), 2],
    ['white', 'M6.5 9.5A3.7 3.7 0 0 1 9.5 6.5', 1.4],
  ],
  sticker_48: [
    ['teal', around(8, 8.3, (x, y) => oval(x, y, 2.3))],
    ['teal', oval(12, 12, 8)],
    ['white', oval(12, 12, 3.4)],
  ],
  sticker_49: [
    ['ink', 'M12 8.5L21.5 18M18 14.5l2.5-2.5', 2.4],
    ['yellow', oval(8, 8, 6)],
    ['white', oval(7, 7, 2)],
  ],
  sticker_50: [
    ['blue', 'M4 3h13a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3h-7l-5 4.5V15H4a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3z'],
    ['white', oval(6, 9, 1.3) + oval(10.5, 9, 1.3) + oval(15, 9, 1.3)],
  ],
  sticker_51: [
    ['ink', 'M12 3L23.5 8.5 12 14 .5 8.5z'],
    ['blue', 'M6 12.5l6 3 6-3V17q-6 4-12 0z'],
    ['yellow', 'M21 9.5V17', 1.3],
    ['yellow', oval(21, 18, 1.4)],
  ],
  sticker_52: [
    ['red', 'M7 2h4l3 8h-4z'],
    ['ink', 'M17 2h-4l-3 8h4z'],
    ['yellow', oval(12, 15.5, 6.5)],
    ['white', star(5, 3.8, 1.7, [12, 15.5])],
  ],
} satisfies Record<string, readonly Layer[]>

export type StickerName = keyof typeof stickerDrawings
