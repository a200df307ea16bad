import type { Page } from 'playwright-core'
import { twoFactorLogin } from '../../service/demoLogin'
import { i18n } from '../../src/i18n/i18n'
import { fill, press, type Screen } from './Screen'

async function logIn(page: Page, password: string): Promise<void> {
  await press(page, 'LOG IN WITH EMAIL')
  await fill(page, 'Email Address', twoFactorLogin.email)
  await fill(page, 'Password', password)
  await page.getByLabel(i18n.t('Password'), { exact: true }).press('Enter')
}

export const signIn: Screen[] = [
  { name: 'onboarding', path: '/auth/onboarding' },
  { name: 'login', path: '/auth/login' },
  {
    name: 'login-refused',
    path: '/auth/login',
    steps: (page) => logIn(page, 'not the password'),
  },
  {
    name: 'login-code',
    path: '/auth/login',
    steps: (page) => logIn(page, twoFactorLogin.password),
  },
  { name: 'register', path: '/auth/register' },
  {
    name: 'register-refused',
    path: '/auth/register',
    steps: async (page) => {
      await press(page, 'Sign up')
      await press(page, 'Sign up')
    },
  },
]
