import type { ComponentType } from 'react'
import type { AuthRouteName } from '../../app/routes/routeParams'
import { lazyScreen } from './lazyScreen'

/** What draws each route of who isn't signed in. */
export const authScreens = {
  Onboarding: lazyScreen(
    async () => (await import('../../screens/auth/OnboardingScreen')).OnboardingScreen,
  ),
  Login: lazyScreen(async () => (await import('../../screens/auth/LoginScreen')).LoginScreen),
  TwoFactorAuth: lazyScreen(
    async () => (await import('../../screens/auth/TwoFactorAuthScreen')).TwoFactorAuthScreen,
  ),
  Register: lazyScreen(
    async () => (await import('../../screens/auth/RegisterScreen')).RegisterScreen,
  ),
  // biome-ignore lint/suspicious/noExplicitAny: each takes the parameters of its own route
} satisfies Record<AuthRouteName, ComponentType<any>>
