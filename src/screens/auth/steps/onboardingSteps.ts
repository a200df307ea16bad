import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { EntityManager } from '../../../entities/EntityManager'
import { getNavigation, type RouteTarget } from '../../../ui/kit/screen/navigation'
import { External } from '../../../ui/markup/External'

interface OnboardingStep {
  /** Among the user's seen info messages once the step is done. */
  key: string
  /** The info message of the guide that the opened screen shows by itself. */
  overrideKey?: string
  title: string
  /** Opens the screen of the step, then calls `onDone`. */
  onPress?: (onDone: (() => void) | undefined, entityManager: EntityManager) => void
  onPressHelp?: () => void
}

type User = { user: Pick<NonNullable<EntityManager['user']>, 'hasSeenInfoMessage'> | null }

const NEW_PROJECT: RouteTarget = { routeName: 'NewProject', key: 'NewProject' }

/** What leads a new user through the main features, in this order. */
export const ONBOARDING_STEPS: readonly OnboardingStep[] = [
  {
    key: 'GUIDE_STEP_CREATE_TASK_BOARD',
    title: 'Create a Task Board',
    onPress: opening(() => NEW_PROJECT),
    onPressHelp: openingHelp('create-project'),
  },
  {
    key: 'GUIDE_STEP_WORKFLOW',
    overrideKey: 'ANDROID_ONBOARDING_WORKFLOW',
    title: 'Task Board Workflow',
    onPress: opening((entityManager) => findLatestBoard('Project', entityManager)),
    onPressHelp: openingHelp('workflow'),
  },
  {
    key: 'GUIDE_STEP_TASK_BOARD_INVITE',
    title: 'Invite to Task Board',
    onPress: opening((entityManager) => findLatestBoard('ProjectDetails', entityManager)),
    onPressHelp: openingHelp('invite'),
  },
  {
    key: 'GUIDE_STEP_PLANNER',
    overrideKey: 'ANDROID_ONBOARDING_AZ',
    title: 'My Planner guide',
    onPress: opening(() => ({ routeName: 'AllTasksActionZone', key: 'AllTasksActionZone' })),
    onPressHelp: openingHelp('planner'),
  },
  {
    key: 'GUIDE_STEP_START_CHAT',
    overrideKey: 'ANDROID_ONBOARDING_PEOPLE',
    title: 'Start a chat',
    onPress: opening(() => ({ routeName: 'People' })),
    onPressHelp: openingHelp('chat'),
  },
  { key: 'GUIDE_STEP_MOBILE', title: 'Discover Tovra on the big screen' },
]

export function getOnboardingSteps({ user }: User): (OnboardingStep & { done: boolean })[] {
  return ONBOARDING_STEPS.map((step) => ({
    ...step,
    done: user?.hasSeenInfoMessage(step.key) ?? false,
  }))
}

export function getOnboardingStepsCount(entityManager: User): { done: number; total: number } {
  const steps = getOnboardingSteps(entityManager)
  return { done: steps.filter(({ done }) => done).length, total: steps.length }
}

function opening(find: (entityManager: EntityManager) => RouteTarget) {
  return (onDone: (() => void) | undefined, entityManager: EntityManager) => {
    const navigation = getNavigation()
    if (!navigation) return
    navigation.navigate(find(entityManager))
    onDone?.()
  }
}

function openingHelp(page: string) {
  return () => External.openBrowser({ type: 'JUMP_LINK', path: `/android/support/${page}` })
}

/** Leads to the board that the user opened last, or to a new one when there is none. */
function findLatestBoard(
  routeName: 'Project' | 'ProjectDetails',
  entityManager: EntityManager,
): RouteTarget {
  const { user } = entityManager
  const [board] = user ? entityManager.getCollection('PROJECT').getRecentProjects(user).models : []
  if (!board) return NEW_PROJECT
  return getEntityRoute(routeName, board.id)
}
