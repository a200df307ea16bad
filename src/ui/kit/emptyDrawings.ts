import type { ImageSourcePropType } from 'react-native'
import boards from '../../../assets/empty/boards.png'
import calendar from '../../../assets/empty/calendar.png'
import chats from '../../../assets/empty/chats.png'
import done from '../../../assets/empty/done.png'
import files from '../../../assets/empty/files.png'
import mindMaps from '../../../assets/empty/mindMaps.png'
import notifications from '../../../assets/empty/notifications.png'
import offline from '../../../assets/empty/offline.png'
import people from '../../../assets/empty/people.png'
import search from '../../../assets/empty/search.png'
import tasks from '../../../assets/empty/tasks.png'
import whiteboards from '../../../assets/empty/whiteboards.png'

/**
 * What an empty place will hold, or why it is empty: everything is `done`, a `search` or filter found
 * nothing, or the service is out of reach (`offline`).
 */
export const emptyDrawings = {
  boards,
  calendar,
  chats,
  done,
  files,
  mindMaps,
  notifications,
  offline,
  people,
  search,
  tasks,
  whiteboards,
} satisfies Record<string, ImageSourcePropType>
