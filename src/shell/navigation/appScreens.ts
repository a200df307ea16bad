import type { ComponentType } from 'react'
import type { AppRouteName } from '../../app/routes/routeParams'
import { HomeScreen } from '../home/HomeScreen'
import { createScreenHost } from './createScreenHost'
import { lazyScreen } from './lazyScreen'

/** What draws each route of the signed-in app. */
export const appScreens = {
  Home: createScreenHost(HomeScreen),
  Settings: createScreenHost(
    lazyScreen(async () => (await import('../../screens/settings/SettingsScreen')).SettingsScreen),
  ),
  TaskSettings: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/settings/TaskSettingsScreen')).TaskSettingsScreen,
    ),
  ),
  Account: createScreenHost(
    lazyScreen(async () => (await import('../../screens/settings/AccountScreen')).AccountScreen),
  ),
  Notifications: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/notifications/NotificationsScreen')).NotificationsScreen,
    ),
  ),
  Search: createScreenHost(
    lazyScreen(async () => (await import('../../screens/search/SearchScreen')).SearchScreen),
  ),
  AllTasksActionZone: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/planner/AllTasksActionZoneScreen')).AllTasksActionZoneScreen,
    ),
  ),
  AllTasksCalendar: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/calendar/AllTasksCalendarScreen')).AllTasksCalendarScreen,
    ),
  ),
  AllTasksUrgencyList: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/projects/urgency/AllTasksUrgencyListScreen'))
          .AllTasksUrgencyListScreen,
    ),
  ),
  AllTasksCompleted: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/archived/AllTasksCompletedScreen')).AllTasksCompletedScreen,
    ),
  ),
  Task: createScreenHost(
    lazyScreen(async () => (await import('../../screens/task/TaskScreen')).TaskScreen),
  ),
  TaskHistory: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/task/TaskHistoryScreen')).TaskHistoryScreen,
    ),
  ),
  NewProject: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/projects/lists/NewProjectScreen')).NewProjectScreen,
    ),
  ),
  AllProjects: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/projects/lists/AllProjectsScreen')).AllProjectsScreen,
    ),
  ),
  Project: createScreenHost(
    lazyScreen(async () => (await import('../../screens/projects/ProjectScreen')).ProjectScreen),
  ),
  ProjectDetails: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/projects/details/ProjectDetailsScreen')).ProjectDetailsScreen,
    ),
  ),
  NewWhiteboard: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/whiteboard/newWhiteboard/NewWhiteboardScreen'))
          .NewWhiteboardScreen,
    ),
  ),
  AllWhiteboards: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/whiteboard/lists/AllWhiteboardsScreen')).AllWhiteboardsScreen,
    ),
  ),
  Whiteboard: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/whiteboard/WhiteboardScreen')).WhiteboardScreen,
    ),
  ),
  WhiteboardSettings: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/whiteboard/settings/WhiteboardSettings')).WhiteboardSettings,
    ),
  ),
  WhiteboardMember: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/whiteboard/settings/WhiteboardMemberScreen'))
          .WhiteboardMemberScreen,
    ),
  ),
  WhiteboardComments: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/whiteboard/comments/WhiteboardCommentsScreen'))
          .WhiteboardCommentsScreen,
    ),
  ),
  WhiteboardNotes: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/whiteboard/notes/WhiteboardNotesScreen'))
          .WhiteboardNotesScreen,
    ),
  ),
  AllPapers: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/mindmap/lists/AllPapersScreen')).AllPapersScreen,
    ),
  ),
  NewPaper: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/mindmap/newMap/NewPaperScreen')).NewPaperScreen,
    ),
  ),
  Paper: createScreenHost(
    lazyScreen(async () => (await import('../../screens/mindmap/map/PaperScreen')).PaperScreen),
  ),
  PaperSettings: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/mindmap/settings/PaperDetailsScreen')).PaperDetailsScreen,
    ),
  ),
  PaperIdeaBank: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/mindmap/ideas/PaperIdeaBankScreen')).PaperIdeaBankScreen,
    ),
  ),
  PaperShare: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/mindmap/settings/PaperShareScreen')).PaperShareScreen,
    ),
  ),
  PaperItem: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/mindmap/branch/PaperItemScreen')).PaperItemScreen,
    ),
  ),
  Invite: createScreenHost(
    lazyScreen(async () => (await import('../../screens/auth/InviteScreen')).InviteScreen),
  ),
  People: createScreenHost(
    lazyScreen(async () => (await import('../../screens/chat/PeopleScreen')).PeopleScreen),
  ),
  Help: createScreenHost(
    lazyScreen(async () => (await import('../../screens/settings/HelpScreen')).HelpScreen),
  ),
  EmailConfirmation: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/auth/EmailConfirmationScreen')).EmailConfirmationScreen,
    ),
  ),
  PartnerTermsAgreement: createScreenHost(
    lazyScreen(
      async () =>
        (await import('../../screens/auth/PartnerTermsAgreementScreen'))
          .PartnerTermsAgreementScreen,
    ),
  ),
  DeleteAccount: createScreenHost(
    lazyScreen(
      async () => (await import('../../screens/settings/DeleteAccountScreen')).DeleteAccountScreen,
    ),
  ),
  // biome-ignore lint/suspicious/noExplicitAny: each takes the parameters of its own route
} satisfies Record<AppRouteName, ComponentType<any>>
