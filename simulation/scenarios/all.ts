import { chats } from './chats'
import { crashes } from './crashes'
import { damage } from './damage'
import { lostWrites } from './lostWrites'
import { missedMessages } from './missedMessages'
import { offline } from './offline'
import { queue } from './queue'
import { sending } from './sending'
import { sharedMap } from './sharedMap'
import { sharedWhiteboard } from './sharedWhiteboard'
import { signOut } from './signOut'
import type { Scenarios } from './team'
import { together } from './together'
import { waiting } from './waiting'

export const scenarios: Scenarios = {
  ...together,
  ...chats,
  ...sharedMap,
  ...sharedWhiteboard,
  ...offline,
  ...missedMessages,
  ...lostWrites,
  ...sending,
  ...queue,
  ...signOut,
  ...damage,
  ...crashes,
  ...waiting,
}
