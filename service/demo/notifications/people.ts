import { entityXml } from '../../../src/i18n/entityXml'
import { demoId, userId } from '../Demo'
import { type NotificationRow, nameOf } from './names'

const nameGroup = (text: string) =>
  entityXml({ text, type: 'USER_GROUP', id: demoId('group shop'), dynamicContent: false })

const invite = (inviter: 'marco' | 'otto', messages: number, tasks: number) => ({
  userEntityXml: nameOf(inviter),
  inviterUserId: userId(inviter),
  numberMessagesReceived: messages,
  numberTasksReceived: tasks,
})

/** News of contacts and of who works with whom, and what the service itself has to say. */
export const peopleNews: NotificationRow[] = [
  { type: 'CONTACT_INVITE', hours: 9, data: invite('marco', 0, 0) },
  { type: 'CONTACT_INVITE', hours: 30, data: invite('otto', 2, 1) },
  { type: 'PULSE', hours: 46, data: { type: 'COMMENT_ADDED', userEntityXml: nameOf('grace') } },
  {
    type: 'PULSE_MENTION',
    hours: 47,
    data: { userEntityXml: nameOf('tomas'), answererEntityXml: nameOf('aiko') },
  },
  { type: 'SIGNUP_VIA_INVITE', hours: 270, data: { userEntityXml: nameOf('joao') } },
  {
    type: 'USER_GROUP',
    hours: 240,
    data: {
      type: 'MEMBER_ADDED',
      addedByUserEntityXml: nameOf('priya'),
      userGroupEntityXml: nameGroup('Shop'),
    },
  },
  {
    type: 'MESSAGE',
    hours: 260,
    text: 'Your boards now open faster, also on older phones. Have a good week!',
    data: {},
  },
  { type: 'EVERNOTE_REAUTH', hours: 280, data: { expired: false, url: '/integrations' } },
  {
    type: 'VELTA_TEAM_INVITE_CREATED',
    hours: 400,
    data: { userEntityXml: nameOf('marco'), url: '/team' },
  },
  { type: 'VELTA_TEAM_INVITE_REVOKED', hours: 395, data: { userEntityXml: nameOf('marco') } },
  { type: 'VELTA_TEAM_INVITE_ACCEPTED', hours: 450, data: { userEntityXml: nameOf('grace') } },
  { type: 'VELTA_TEAM_INVITE_REJECTED', hours: 455, data: { userEntityXml: nameOf('carys') } },
  { type: 'REMOVED_FROM_VELTA_TEAM', hours: 520, data: { userEntityXml: nameOf('hannah') } },
  { type: 'LEFT_VELTA_TEAM', hours: 530, data: { userEntityXml: nameOf('sofia') } },
  { type: 'CONTACT_BLOCKED', hours: 560, data: { blockedUserEntiyXml: nameOf('viktor') } },
  {
    type: 'CONTACT_BLOCKED',
    hours: 1990,
    data: { blockedByUserEntityXml: nameOf('hannah') },
    dismissed: true,
  },
]
