import { External } from '../../../ui/markup/External'

const openPage = (path: string) => () => External.openBrowser({ type: 'WEBSITE', path })

/** What people are asked to read before they sign up. */
export const signUpDocuments = {
  onPressTermsAndConditions: openPage('/terms-and-conditions/'),
  onPressLicenseAgreement: openPage('/software-license-agreement/'),
  onPressPrivacyPolicy: openPage('/privacy-policy/'),
  onPressEmailPreferences: () =>
    External.openBrowser({ type: 'JUMP_LINK', path: '/android/support/notifications' }),
}
