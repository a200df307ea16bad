type None = Record<string, never>

interface FromPublicBoard {
  /** Whether the visitor of a public map comes from there. */
  fromPublicBoard?: boolean
}

/** The screens of who isn't signed in, with their parameters. */
export interface AuthRouteParams {
  Onboarding: FromPublicBoard
  Login: FromPublicBoard
  /** They live in memory only: never in an address, a log or on disk. */
  TwoFactorAuth: { factor?: string; email?: string; password?: string }
  Register: FromPublicBoard
}

/**
 * The screens of the signed-in app, with the parameters that they read. Those of an address are
 * always texts.
 */
export interface AppRouteParams {
  Home: None
  Settings: None
  TaskSettings: None
  Account: None
  Notifications: { view?: 'UNREAD' | 'DISMISSED' }
  Search: None
  /** A true `new` opens the form for a new task once. */
  AllTasksActionZone: { new?: boolean | string }
  AllTasksCalendar: None
  AllTasksUrgencyList: None
  AllTasksCompleted: None
  Task: { taskId: string; previousScreen?: string }
  TaskHistory: { taskId: string }
  NewProject: { projectType: 'NORMAL' | 'TEMPLATE'; fromProjectId?: string }
  AllProjects: None
  Project: { projectId: string; groupId?: string; taskId?: string; view?: string }
  ProjectDetails: { projectId: string }
  NewWhiteboard: None
  AllWhiteboards: None
  Whiteboard: { itemId: string }
  WhiteboardSettings: { whiteboardId: string }
  WhiteboardMember: { memberId?: string; whiteboardId?: string }
  WhiteboardComments: { id: string; itemId: string }
  WhiteboardNotes: { boardId: string; itemId: string }
  AllPapers: { paperType: 'ACTIVE' | 'ARCHIVED' | 'TEMPLATES' }
  NewPaper: { paperType: 'NORMAL' | 'TEMPLATE'; fromPaperId?: string; type?: 'box' | 'organic' }
  Paper: { paperId: string; paperItemId?: string }
  PaperSettings: { paperId: string }
  PaperIdeaBank: { paperId?: string }
  PaperShare: { paperId: string }
  PaperItem: { paperItemId: string; showComments?: boolean | string; tab?: string }
  Invite: None
  People: { discussionId?: string | null; view?: string }
  Help: None
  EmailConfirmation: None
  PartnerTermsAgreement: None
  DeleteAccount: None
}

export type AppRouteName = keyof AppRouteParams
export type AuthRouteName = keyof AuthRouteParams
export type RouteName = AppRouteName | AuthRouteName
export type RouteParams = AppRouteParams & AuthRouteParams
