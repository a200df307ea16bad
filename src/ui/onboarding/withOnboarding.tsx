import { type ComponentType, useContext } from 'react'
import { compose } from '../base/compose'
import { type Onboarding, OnboardingContext } from './OnboardingContext'

/** Tells a screen which guides the user has seen. What the screen is given itself comes first. */
export function withOnboarding<Props extends Onboarding, View extends ComponentType<Props>>(
  view: View & ComponentType<Props>,
) {
  type Own = Omit<Props, keyof Onboarding> & Partial<Onboarding>
  return compose<Own>(provideOnboarding)(view)
}

function provideOnboarding(Wrapped: ComponentType<Onboarding>) {
  return function ComponentWithOnboarding(props: Partial<Onboarding>) {
    return <Wrapped {...useContext(OnboardingContext)} {...props} />
  }
}
