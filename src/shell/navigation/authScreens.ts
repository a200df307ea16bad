import type { ComponentType } from 'react'
import type { AuthRouteName } from '../../app/routes/routeParams'
import { lazyScreen } from './lazyScreen'
import { OpeningSignInScreen } from './OpeningSignInScreen'

/** What draws each route of who isn't signed in. */
export const authScreens = {
  Onboarding: lazyScreen(
    async () => (await import('../../screens/auth/OnboardingScreen')).OnboardingScreen,
    OpeningSignInScreen,
  ),
  Login: lazyScreen(
    async () => (await import('../../screens/auth/LoginScreen')).LoginScreen,
    OpeningSignInScreen,
  ),
  TwoFactorAuth: lazyScreen(
    async () => (await import('../../screens/auth/TwoFactorAuthScreen')).TwoFactorAuthScreen,
    OpeningSignInScreen,
  ),
  Register: lazyScreen(
    async () => (await import('../../screens/auth/RegisterScreen')).RegisterScreen,
    OpeningSignInScreen,
  ),
  // biome-ignore lint/suspicious/noExplicitAny: each takes the parameters of its own route
} satisfies Record<AuthRouteName, ComponentType<any>>
