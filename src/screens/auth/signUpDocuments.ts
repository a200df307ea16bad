import { External } from '../../ui/markup/External'

const openPage = (path: string) => () => External.openBrowser({ type: 'WEBSITE', path })

/** What people are asked to read before they sign up. */
export const signUpDocuments = {
  openTerms: openPage('/terms-and-conditions/'),
  openLicense: openPage('/software-license-agreement/'),
  openPrivacyPolicy: openPage('/privacy-policy/'),
  openEmailPreferences: () =>
    External.openBrowser({ type: 'JUMP_LINK', path: '/android/support/notifications' }),
}
