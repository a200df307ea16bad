/*
 * Builds the store for the members examples: a handful of people, two thousand generated contacts,
 * two projects and a paper. createStore turns every key into the id of its record and takes `me`
 * as the signed-in user. The three documents share one members array and one owner, so the
 * projects differ only in name and permissions, which are empty on `strict`.
 */
import { createStore } from '../page/createStore'

const LONG_NAME = 'Maximiliana Konstantinopoulou-Featherstonehaugh of the Northern Offices'

const yes = { value: 'YES' }
const members = [
  { _id: '1', userId: 'me', permissionGroup: 'ADMIN' },
  { _id: '2', userId: 'adam', permissionGroup: 'READ_ONLY' },
  { _id: '3', userId: 'long', permissionGroup: 'DEFAULT' },
]

/** More contacts than anybody scrolls through. */
const crowd = Object.fromEntries(
  Array.from({ length: 2000 }, (_, index) => {
    // Four digits keep text order equal to numeric order: index 0 gives `contact-0001` and index
    // 1999 gives `contact-2000`.
    const number = String(index + 1).padStart(4, '0')
    return [`contact-${number}`, { fullname: `Contact ${number}`, email: `${number}@example.com` }]
  }),
)

export const crowdIds = Object.keys(crowd)

export const store = createStore({
  USER: {
    me: { fullname: 'Mia Berg', email: 'mia@example.com' },
    zoe: { fullname: 'Zoe Lind', email: 'zoe@example.com' },
    adam: { fullname: 'adam Okafor', email: 'adam@example.com' },
    long: { fullname: LONG_NAME, email: 'max@example.com' },
    pending: { fullname: 'carl@example.com', email: 'carl@example.com', status: 'PENDING' },
    ...crowd,
  },
  PROJECT: {
    board: { name: 'Website relaunch', ownerUserId: 'me', members, permissions: { project: yes } },
    strict: { name: 'Garden', ownerUserId: 'me', members, permissions: {} },
  },
  PAPER: {
    map: { name: 'Ideas', ownerUserId: 'me', members, permissions: { paper: yes } },
  },
})
