import type { TextKey } from '../../i18n/tables'
import type { NotificationModel } from '../../models/notifications/NotificationModel'
import type { IconName } from '../../ui/icons/BKIcons'
import type { Reader } from '../../ui/markup/findNames'
import type { CardProps } from './cardProps'
import { goToChat, moveTask, openAccountPage, viewInvite } from './notificationActions'

export interface NotificationLook {
  icon?: IconName
  /** 40 unless it says otherwise. */
  iconSize?: number
  iconColor?: string
  /** In place of the category's colour. */
  textColor?: string
  /** The button under the text. */
  action?: {
    label: TextKey
    run: (card: CardProps, reader: Reader) => void
    /** What it leads to, where the device has to hold it first. */
    target?: 'discussion'
  }
  /** Whether a button leads to the comments on the branch or the whiteboard's element. */
  hasComments?: boolean
}

type Type = NonNullable<NotificationModel['attributes']['type']>

const BLUE = '#1894f3'
const GREEN = '#42c674'

const chats: NotificationLook = { icon: 'discussions', iconSize: 30 }
const mindMaps: NotificationLook = { icon: 'sidebar_mind_maps', iconSize: 32 }
const transfers: NotificationLook = { action: { label: 'View Transfer', run: openAccountPage } }

/** Types that aren't here have nothing but their text. */
const LOOKS: { readonly [Name in Type]?: NotificationLook } = {
  PROJECT: { icon: 'projects', iconColor: BLUE, textColor: BLUE },
  PAPER: mindMaps,
  PAPER_ITEM: { ...mindMaps, hasComments: true },
  PAPER_ITEM_MENTION: { ...mindMaps, hasComments: true },
  PROJECT_BOARD_ITEM_MENTION: { hasComments: true },
  REMINDER: { icon: 'reminder' },
  DISCUSSION: chats,
  UNREAD_DISCUSSION: chats,
  DISCUSSION_MENTION: { action: { label: 'Go to chat', run: goToChat, target: 'discussion' } },
  INBOX_TASK: { action: { label: 'Move Task', run: moveTask } },
  EVERNOTE_REAUTH: {
    icon: 'export_evernote',
    iconColor: GREEN,
    action: { label: 'Re-authorize', run: openAccountPage },
  },
  PROJECT_TRANSFER_CREATED: transfers,
  DOCUMENT_TRANSFER_CREATED: transfers,
  VELTA_TEAM_INVITE_CREATED: { action: { label: 'View Invite', run: openAccountPage } },
  CONTACT_INVITE: { icon: 'add_user', action: { label: 'View invite', run: viewInvite } },
}

/** Where a task in the inbox came from. */
const ORIGINS: Readonly<Record<string, NotificationLook>> = {
  EMAIL: { icon: 'email', iconColor: BLUE },
  EVERNOTE: { icon: 'export_evernote', iconColor: GREEN },
  GMAIL_GADGET: { icon: 'export_gmail', iconColor: '#e35a45' },
  VINDREL: { icon: 'export_vdl', iconColor: '#4154ff' },
  OUTLOOK: { icon: 'export_outlook', iconColor: '#0a8acf' },
}

/** What is particular to the card of a notification, by its type. */
export function getNotificationLook({ attributes }: NotificationModel): NotificationLook {
  const { type, data } = attributes
  const look = (type && LOOKS[type]) ?? {}
  return type === 'INBOX_TASK' ? { ...look, ...ORIGINS[data.origin ?? ''] } : look
}
