import type { ImageSourcePropType } from 'react-native'
import calendarIcon from '../../../assets/home/calendar-icon.png'
import archiveIcon from '../../../assets/home/completed-icon-active.png'
import homeIcon from '../../../assets/home/home-icon.png'
import mindMapIcon from '../../../assets/home/mind-map-active.png'
import plannerIcon from '../../../assets/home/myplanner-active.png'
import peopleIcon from '../../../assets/home/people-icon-active.png'
import urgencyIcon from '../../../assets/home/urgency-header-icon.png'
import type { PlainRouteName } from '../../app/routes/routeParams'
import type { Translate } from '../../i18n/lookup'
import type { TextKey } from '../../i18n/tables'
import type { IconName } from '../../ui/icons/BKIcons'
import { External } from '../../ui/markup/External'
import type { UploadManager } from '../../ui/upload/UploadManager'
import { logOut } from './logOut'
import { rateApp } from './rateApp'
import { recommend } from './recommend'
import type { SidebarMenuProps } from './SidebarMenu'

/** What the entries work with. */
export interface MenuSurroundings extends Pick<SidebarMenuProps, 'navigation'> {
  uploadManager: UploadManager | undefined
}

type Surroundings = MenuSurroundings & { t: Translate }

export interface NamedEntry {
  name: TextKey
  image?: ImageSourcePropType
  icon?: IconName
  /** The screen that it opens, or else what it does. */
  routeName?: PlainRouteName
  action?: (surroundings: Surroundings) => void
}

/** A line and the user's own row stand among the entries. */
export type Entry = 'divider' | 'avatar' | NamedEntry

const openAccountSite = (path: string) => () => External.openBrowser({ type: 'ACCOUNT', path })

/** The places and services of the app. */
export const places: readonly Entry[] = [
  { name: 'Home', image: homeIcon, action: ({ navigation }) => navigation.closeDrawer() },
  { name: 'Task Boards', icon: 'sidebar_task_board', routeName: 'AllProjects' },
  { name: 'Mind Maps', image: mindMapIcon, routeName: 'AllPapers' },
  { name: 'Whiteboards', icon: 'whiteboard', routeName: 'AllWhiteboards' },
  { name: 'My Planner', image: plannerIcon, routeName: 'AllTasksActionZone' },
  { name: 'Chat', image: peopleIcon, routeName: 'People' },
  { name: 'View Archived', image: archiveIcon, routeName: 'AllTasksCompleted' },
  { name: 'Calendar', image: calendarIcon, routeName: 'AllTasksCalendar' },
  { name: 'Urgency Lists', image: urgencyIcon, routeName: 'AllTasksUrgencyList' },
  'divider',
  { name: 'Search', icon: 'search', routeName: 'Search' },
  { name: 'Recommend Tovra', icon: 'share_heart', action: ({ t }) => void recommend(t) },
  { name: 'Rate Tovra', icon: 'rate2', action: () => void rateApp() },
  { name: 'Integrations', icon: 'ac_integration_40px', action: openAccountSite('/integrations') },
  { name: 'Contacts', icon: 'users', action: openAccountSite('/contacts') },
  { name: 'Help & Support', icon: 'help', routeName: 'Help' },
]

/** What has to do with the user, always in sight. */
export const ownEntries: readonly Entry[] = [
  'divider',
  'avatar',
  { name: 'Settings', icon: 'settings', routeName: 'Settings' },
  {
    name: 'Logout',
    icon: 'logout2',
    action: ({ t, uploadManager }) => logOut(t, uploadManager),
  },
]
