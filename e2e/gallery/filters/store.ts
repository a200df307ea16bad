/*
 * Supplies the people and projects that the filter examples refer to by id.
 */
import { createStore } from '../page/createStore'

/**
 * One word without a space, so there is no ordinary place to break the line.
 */
export const LONG_TAG = 'Rindfleischetikettierungsüberwachungsaufgabenübertragungsgesetz'

/**
 * Leaving out the status gives 'CURRENT'; only 'yamada' is given another.
 */
const contact = (userId: string, status = 'CURRENT') => ({ userId, status })

/**
 * The keys must match the ids in the filter states: 'shop' there finds 'New Shop on Harbour
 * Street' here.
 */
export const store = createStore({
  USER: {
    me: {
      fullname: 'Mia Berg',
      tags: ['Autumn', 'autumn', 'print', 'shop', LONG_TAG],
      contacts: [contact('ann'), contact('max'), contact('yamada', 'INVITE_SENT')],
    },
    ann: { fullname: 'Ann Lee' },
    max: { fullname: 'Maximiliane von Hohenstaufen-Wittelsbach zu Oberammergau-Unterammergau' },
    yamada: { fullname: '山田太郎' },
  },
  PROJECT: {
    autumn: { name: 'Autumn Collection' },
    festival: {
      name: 'Everything for the summer festival with all northern offices and their families',
    },
    shop: { name: 'New Shop on Harbour Street' },
  },
})
