import type { AppRouteName, AuthRouteName, RouteName } from './routeParams'

export interface RouteDefinition<Name extends RouteName = RouteName> {
  name: Name
  /**
   * Its address, without a leading "/". A segment with a colon is a parameter; those with a question
   * mark, at the end, may be missing. Links and notifications of other clients rely on these.
   */
  path?: string
  /** Parameters that hold until others are given. */
  defaults?: Readonly<Record<string, unknown>>
}

/** The first path that fits is taken, so fixed words go before parameters. */
export const appRoutes: readonly RouteDefinition<AppRouteName>[] = [
  { name: 'Home', path: '' },
  { name: 'Settings', path: 'settings' },
  { name: 'TaskSettings', path: 'task-settings' },
  { name: 'Account', path: 'account' },
  { name: 'Notifications', path: 'notifications' },
  { name: 'Search', path: 'all-tasks/search' },
  { name: 'AllTasksActionZone', path: 'all-tasks/my-planner' },
  { name: 'AllTasksCalendar', path: 'all-tasks/calendar' },
  { name: 'AllTasksUrgencyList', path: 'all-tasks/list' },
  { name: 'AllTasksCompleted', path: 'all-tasks/completed' },
  { name: 'Task', path: 'tasks/:taskId' },
  { name: 'TaskHistory', path: 'tasks/:taskId/history' },
  { name: 'NewProject', path: 'projects/new', defaults: { projectType: 'NORMAL' } },
  { name: 'AllProjects', path: 'projects/all' },
  { name: 'Project', path: 'projects/:projectId/:groupId?/:taskId?' },
  { name: 'ProjectDetails' },
  { name: 'NewWhiteboard', path: 'whiteboards/new' },
  { name: 'AllWhiteboards', path: 'whiteboards/all' },
  { name: 'Whiteboard', path: 'whiteboards/:itemId' },
  { name: 'WhiteboardSettings', path: 'whiteboards/:whiteboardId/settings' },
  { name: 'WhiteboardMember', path: 'whiteboard/members/:userId' },
  { name: 'WhiteboardComments', path: 'whiteboard/comments/:id/:itemId' },
  { name: 'WhiteboardNotes', path: 'whiteboard/notes/:boardId/:itemId' },
  { name: 'AllPapers', path: 'mindmaps/all/:paperType?', defaults: { paperType: 'ACTIVE' } },
  { name: 'NewPaper', path: 'mindmaps/new/:paperType?', defaults: { paperType: 'NORMAL' } },
  { name: 'Paper', path: 'mindmaps/:paperId' },
  { name: 'PaperSettings', path: 'mindmaps/:paperId/settings' },
  { name: 'PaperIdeaBank', path: 'mindmaps/:paperId/idea-bank' },
  { name: 'PaperShare', path: 'mindmaps/:paperId/share' },
  { name: 'PaperItem', path: 'branches/:paperItemId' },
  { name: 'Invite', path: 'invite' },
  { name: 'People', path: 'chat/:discussionId?' },
  { name: 'Help', path: 'help' },
  { name: 'EmailConfirmation', path: 'email-confirmation' },
  { name: 'PartnerTermsAgreement', path: 'partner-terms-agreement' },
  { name: 'DeleteAccount', path: 'delete-account' },
]

/** The screens of who isn't signed in. All their paths hold "auth": links to them are known by it. */
export const authRoutes: readonly RouteDefinition<AuthRouteName>[] = [
  { name: 'Onboarding', path: 'auth/onboarding' },
  { name: 'Login', path: 'auth/login' },
  { name: 'TwoFactorAuth', path: 'auth/two-factor-auth' },
  { name: 'Register', path: 'auth/register' },
]

const all = new Map<string, RouteDefinition>(
  [...appRoutes, ...authRoutes].map((route) => [route.name, route]),
)

export const findRoute = (name: string): RouteDefinition | undefined => all.get(name)

const authNames = new Set<string>(authRoutes.map(({ name }) => name))

export const isAuthRoute = (name: string): boolean => authNames.has(name)
