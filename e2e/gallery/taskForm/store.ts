/*
 * Builds the sample users, projects and groups that the form and picker examples refer to by id.
 * Records point at each other by key: groups name their project, "oak" names "wood" as its parent,
 * and members name users. Renaming a key therefore means changing those references and the
 * examples too.
 */
import { createStore } from '../page/createStore'

/**
 * Uses the user id as the record's own _id too, so a user may appear once per project.
 */
const members = (...userIds: string[]) => userIds.map((userId) => ({ _id: userId, userId }))

/**
 * Serves as both a project and a group name, to show how long text fits.
 */
const LONG = 'Everything for the summer festival with all northern offices and their families'

/** What the form finds when somebody is signed in, without a server. */
export const store = createStore({
  USER: {
    me: {
      fullname: 'Mia Berg',
      settings: { alwaysAssignUserToTask: true },
      contacts: [
        { userId: 'ann', status: 'CURRENT' },
        { userId: 'max', status: 'CURRENT' },
      ],
    },
    ann: { fullname: 'Ann Lee' },
    max: { fullname: 'Maximiliane von Hohenstaufen-Wittelsbach zu Oberammergau-Unterammergau' },
  },
  PROJECT: {
    inbox: { name: 'Inbox', type: 'INBOX', ownerUserId: 'me' },
    board: {
      name: 'Autumn Collection',
      ownerUserId: 'me',
      members: members('me', 'ann'),
      permissions: { project: { value: 'YES' } },
    },
    festival: { name: LONG, ownerUserId: 'me', members: members('me', 'max') },
    template: { name: 'New shop', type: 'TEMPLATE', ownerUserId: 'me', members: members('me') },
  },
  GROUP: {
    wood: { name: 'Wood', projectId: 'board', style: 'STYLE_4', listPosition: 1 },
    oak: { name: 'Oak', projectId: 'board', style: 'STYLE_4', parentId: 'wood', listPosition: 1 },
    photos: { name: LONG, projectId: 'board', style: 'STYLE_8', listPosition: 2 },
  },
})

// The form keeps what the user prefers; here nothing leaves the page.
store.updateEntity = () => undefined
