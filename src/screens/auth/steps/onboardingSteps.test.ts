import type { EntityManager } from '../../../entities/EntityManager'
import { UserModel } from '../../../models/people/UserModel'
import { type Navigation, setNavigation } from '../../../ui/kit/screen/navigation'
import { SignupConstants } from './SignupConstants'

const { ONBOARDING_STEPS, getOnboardingSteps, getOnboardingStepsCount } = SignupConstants

const createStore = (boards: string[], seenInfoMessages: string[] = []) => {
  const getRecentProjects = () => ({ models: boards.map((id) => ({ id })) })
  const user = new UserModel({ _id: 'U1', seenInfoMessages })
  return { user, getCollection: () => ({ getRecentProjects }) } as unknown as EntityManager
}

test('a step is done by its own mark only', () => {
  const store = createStore([], ['GUIDE_STEP_PLANNER', 'ANDROID_ONBOARDING_WORKFLOW'])
  expect(getOnboardingStepsCount(store)).toEqual({ done: 1, total: 6 })
  const done = getOnboardingSteps(store).filter((step) => step.done)
  expect(done.map(({ title }) => title)).toEqual(['My Planner guide'])
})

test.each([
  [
    ['P2', 'P1'],
    ['NewProject', 'Project-P2', 'ProjectDetails-P2'],
  ],
  [[], ['NewProject', 'NewProject', 'NewProject']],
])('with the recent boards %j the board steps open %j', (boards, keys) => {
  const navigate = jest.fn()
  const onDone = jest.fn()
  const pressAll = () => {
    for (const { onPress } of ONBOARDING_STEPS.slice(0, 3)) onPress?.(onDone, createStore(boards))
  }
  setNavigation(null)
  pressAll()
  expect(onDone).not.toHaveBeenCalled()
  setNavigation({ navigate } as Partial<Navigation> as Navigation)
  pressAll()
  expect(navigate.mock.calls.map(([{ key }]) => key)).toEqual(keys)
  expect(onDone).toHaveBeenCalledTimes(3)
})
