import { demoLogin } from '../../service/demoLogin'
import { boardSettings, boards, openBoard } from './boards'
import { branches } from './branches'
import { chats } from './chats'
import { home, search, settings } from './home'
import { drawnMaps, ideas, mapSettings, maps } from './maps'
import type { Screen } from './Screen'
import { signIn } from './signIn'
import { planner, tasks } from './tasks'
import { whiteboardPages, whiteboards } from './whiteboards'

const ofDemoUser: readonly (readonly Screen[])[] = [
  home,
  settings,
  planner,
  tasks,
  search,
  boardSettings,
  boards,
  openBoard,
  whiteboardPages,
  whiteboards,
  mapSettings,
  maps,
  drawnMaps,
  branches,
  ideas,
  chats,
]

export const screens: readonly Screen[] = [
  ...signIn,
  ...ofDemoUser.flat().map((screen) => ({ login: demoLogin, ...screen })),
]
