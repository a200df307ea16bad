import { render, screen } from '@testing-library/react-native'
import { Component } from 'react'
import { Text } from 'react-native'
import { type Onboarding, OnboardingContext } from './OnboardingContext'
import { withOnboarding } from './withOnboarding'

class Planner extends Component<Onboarding & { name: string }> {
  static readonly ONBOARDING_KEY = 'GUIDE_STEP_PLANNER'

  override render() {
    return <Text>{`${this.props.name}: ${this.props.seenInfoMessages.join()}`}</Text>
  }
}

const PlannerWithOnboarding = withOnboarding(Planner)

const onboarding: Onboarding = {
  seenInfoMessages: ['seen'],
  addShowOnboardingOverride() {},
  removeShowOnboardingOverride() {},
}

test('a screen hears which guides were seen, unless it is told otherwise', () => {
  render(
    <>
      <PlannerWithOnboarding name="outside" />
      <OnboardingContext value={onboarding}>
        <PlannerWithOnboarding name="inside" />
        <PlannerWithOnboarding name="told" seenInfoMessages={['other']} />
      </OnboardingContext>
    </>,
  )
  for (const text of ['outside: ', 'inside: seen', 'told: other']) {
    expect(screen.getByText(text)).toBeTruthy()
  }
  expect(PlannerWithOnboarding.ONBOARDING_KEY).toBe('GUIDE_STEP_PLANNER')
})
