import type { ComponentType } from 'react'
import type { AppRouteName } from '../../app/routes/routeParams'
import { HomeScreen } from '../home/HomeScreen'
import { createScreenHost } from './createScreenHost'
import { lazyScreen } from './lazyScreen'

/** What draws each route of the signed-in app. */
export const appScreens = {
  Home: createScreenHost(HomeScreen),
  Settings: lazyScreen(
    async () => (await import('../../screens/settings/SettingsScreen')).SettingsScreen,
  ),
  TaskSettings: lazyScreen(
    async () => (await import('../../screens/settings/TaskSettingsScreen')).TaskSettingsScreen,
  ),
  Account: lazyScreen(
    async () => (await import('../../screens/settings/AccountScreen')).AccountScreen,
  ),
  Notifications: lazyScreen(
    async () =>
      (await import('../../screens/notifications/NotificationsScreen')).NotificationsScreen,
  ),
  Search: lazyScreen(async () => (await import('../../screens/search/SearchScreen')).SearchScreen),
  AllTasksActionZone: lazyScreen(
    async () =>
      (await import('../../screens/planner/AllTasksActionZoneScreen')).AllTasksActionZoneScreen,
  ),
  AllTasksCalendar: lazyScreen(
    async () =>
      (await import('../../screens/calendar/AllTasksCalendarScreen')).AllTasksCalendarScreen,
  ),
  AllTasksUrgencyList: lazyScreen(
    async () =>
      (await import('../../screens/projects/urgency/AllTasksUrgencyListScreen'))
        .AllTasksUrgencyListScreen,
  ),
  AllTasksCompleted: lazyScreen(
    async () =>
      (await import('../../screens/archived/AllTasksCompletedScreen')).AllTasksCompletedScreen,
  ),
  Task: lazyScreen(async () => (await import('../../screens/task/TaskScreen')).TaskScreen),
  TaskHistory: lazyScreen(
    async () => (await import('../../screens/task/TaskHistoryScreen')).TaskHistoryScreen,
  ),
  NewProject: lazyScreen(
    async () => (await import('../../screens/projects/lists/NewProjectScreen')).NewProjectScreen,
  ),
  AllProjects: lazyScreen(
    async () => (await import('../../screens/projects/lists/AllProjectsScreen')).AllProjectsScreen,
  ),
  Project: lazyScreen(
    async () => (await import('../../screens/projects/ProjectScreen')).ProjectScreen,
  ),
  ProjectDetails: lazyScreen(
    async () =>
      (await import('../../screens/projects/details/ProjectDetailsScreen')).ProjectDetailsScreen,
  ),
  NewWhiteboard: lazyScreen(
    async () => (await import('../../screens/whiteboard/NewWhiteboardScreen')).NewWhiteboardScreen,
  ),
  AllWhiteboards: lazyScreen(
    async () =>
      (await import('../../screens/whiteboard/AllWhiteboardsScreen')).AllWhiteboardsScreen,
  ),
  Whiteboard: lazyScreen(
    async () => (await import('../../screens/whiteboard/WhiteboardScreen')).WhiteboardScreen,
  ),
  WhiteboardSettings: lazyScreen(
    async () =>
      (await import('../../screens/whiteboard/settings/WhiteboardSettings')).WhiteboardSettings,
  ),
  WhiteboardMember: lazyScreen(
    async () =>
      (await import('../../screens/whiteboard/settings/WhiteboardMemberScreen'))
        .WhiteboardMemberScreen,
  ),
  WhiteboardComments: lazyScreen(
    async () =>
      (await import('../../screens/whiteboard/WhiteboardCommentsScreen')).WhiteboardCommentsScreen,
  ),
  WhiteboardNotes: lazyScreen(
    async () =>
      (await import('../../screens/whiteboard/WhiteboardNotesScreen')).WhiteboardNotesScreen,
  ),
  AllPapers: lazyScreen(
    async () => (await import('../../screens/mindmap/lists/AllPapersScreen')).AllPapersScreen,
  ),
  NewPaper: lazyScreen(
    async () => (await import('../../screens/mindmap/newMap/NewPaperScreen')).NewPaperScreen,
  ),
  Paper: lazyScreen(
    async () => (await import('../../screens/mindmap/map/PaperScreen')).PaperScreen,
  ),
  PaperSettings: lazyScreen(
    async () =>
      (await import('../../screens/mindmap/settings/PaperDetailsScreen')).PaperDetailsScreen,
  ),
  PaperIdeaBank: lazyScreen(
    async () =>
      (await import('../../screens/mindmap/ideas/PaperIdeaBankScreen')).PaperIdeaBankScreen,
  ),
  PaperShare: lazyScreen(
    async () => (await import('../../screens/mindmap/settings/PaperShareScreen')).PaperShareScreen,
  ),
  PaperItem: lazyScreen(
    async () => (await import('../../screens/mindmap/branch/PaperItemScreen')).PaperItemScreen,
  ),
  Invite: lazyScreen(async () => (await import('../../screens/auth/InviteScreen')).InviteScreen),
  People: lazyScreen(async () => (await import('../../screens/chat/PeopleScreen')).PeopleScreen),
  Help: lazyScreen(async () => (await import('../../screens/settings/HelpScreen')).HelpScreen),
  EmailConfirmation: lazyScreen(
    async () =>
      (await import('../../screens/auth/EmailConfirmationScreen')).EmailConfirmationScreen,
  ),
  PartnerTermsAgreement: lazyScreen(
    async () =>
      (await import('../../screens/auth/PartnerTermsAgreementScreen')).PartnerTermsAgreementScreen,
  ),
  DeleteAccount: lazyScreen(
    async () => (await import('../../screens/settings/DeleteAccountScreen')).DeleteAccountScreen,
  ),
  // biome-ignore lint/suspicious/noExplicitAny: each takes the parameters of its own route
} satisfies Record<AppRouteName, ComponentType<any>>
