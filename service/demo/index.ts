import type { Context } from '../context'
import { boards } from './boards'
import { inboxTasks, looseTasks } from './boards/looseTasks'
import { addChats } from './chats'
import { addBoard } from './createBoard'
import { addMap } from './createMap'
import { addTask } from './createTask'
import { addWhiteboard } from './createWhiteboard'
import { Demo, demoId } from './Demo'
import { addHistories } from './histories'
import { maps } from './maps'
import { addNotifications } from './notifications'
import { addReminders } from './reminders'
import { addTeam } from './team'
import { addTemplates } from './templates'
import { whiteboards } from './whiteboards'

/** A small company in the middle of its work, with dates around the present day. */
export function addDemoData(context: Context, origin: string): void {
  const demo = new Demo(context, origin)
  addTeam(demo)
  addTemplates(demo)
  for (const task of looseTasks) {
    addTask(demo, '', task, { projectId: null, groupId: null, place: null })
  }
  for (const board of boards) addBoard(demo, board)
  inboxTasks.forEach((task, at) => {
    addTask(demo, 'inbox', task, {
      projectId: demoId('inbox ellen'),
      groupId: null,
      place: at * 1024,
    })
  })
  for (const map of maps) addMap(demo, map)
  for (const whiteboard of whiteboards) addWhiteboard(demo, whiteboard)
  addChats(demo)
  addReminders(demo)
  addHistories(demo)
  addNotifications(demo)
}
