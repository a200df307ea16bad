import { AppConfig } from '../../../basics/appConfig'
import type { TextValues } from '../../../i18n/lookup'
import type { TextKey } from '../../../i18n/tables'

/** Shorter ones can't be anybody's password; the service's own rules for new ones are stricter. */
export const LOGIN_PASSWORD_MIN_LENGTH = 6

type Message = TextKey | { text: TextKey; values: TextValues }

const { fullnameMaxLength, passwordMinLength, passwordMaxLength } = AppConfig.fieldValidation

const UNKNOWN_ERROR = 'An unknown error occurred. Please notify a Tovra administrator.'
const UNKNOWN_GOOGLE_ACCOUNT =
  'This Google account has not been registered with Tovra. Please <2>sign up</2> to continue.'
const UNKNOWN_FACEBOOK_ACCOUNT =
  'This Facebook account has not been registered with Tovra. Please <2>sign up</2> to continue.'
const TOO_FEW_CHARACTERS = 'Please enter at least {{minLength}} characters.'

/** What the user reads for each code, of the service's and of our own. Tags lead to the sign-up. */
export const authMessages: Readonly<Record<string, Message>> = {
  MAINTENANCE: 'Tovra is offline for maintenance.\nPlease check back later.',
  CONNECTION_ERROR:
    'Connection failed, please ensure you are connected to the internet then try again.',
  UNKNOWN_ERROR,
  PROVIDER_ID_ALREADY_REGISTERED: UNKNOWN_ERROR,
  VALIDATION_ERROR: 'Please correct the following issues:',
  ACCOUNT_AUTH_TYPE_IS_GOOGLE:
    'This account has been registered using a Google Account. Please log in using your Google Account.',
  ACCOUNT_AUTH_TYPE_IS_FACEBOOK:
    'This account has been registered using a Facebook Account. Please log in using your Facebook Account.',
  ACCOUNT_AUTH_TYPE_IS_GOOGLE_OR_FACEBOOK:
    'This account has been registered using a Google or Facebook Account. Please log in using your Google or Facebook Account.',
  ACCOUNT_AUTH_TYPE_IS_MICROSOFT:
    'This account has been registered using a Microsoft Account. Please log in using your Microsoft Account.',
  FULLNAME_MISSING: 'Please enter your full name.',
  FULLNAME_TOO_LONG: {
    text: 'Names must not exceed {{maxLength}} characters.',
    values: { maxLength: fullnameMaxLength },
  },
  EMAIL_MISSING: 'Please enter your email address.',
  PASSWORD_MISSING: 'Please enter a password.',
  PASSWORD_LENGTH: { text: TOO_FEW_CHARACTERS, values: { minLength: LOGIN_PASSWORD_MIN_LENGTH } },
  PASSWORD_TOO_SHORT: { text: TOO_FEW_CHARACTERS, values: { minLength: passwordMinLength } },
  PASSWORD_TOO_LONG: {
    text: 'Password must not exceed {{maxLength}} characters.',
    values: { maxLength: passwordMaxLength },
  },
  PASSWORD_MUST_CONTAIN_SPECIFIC_CHARACTERS:
    'Password must contain at least one uppercase or lowercase letter and at least one digit.',
  EMAIL_NOT_VALID: 'Please enter a valid email address.',
  EMAIL_ALREADY_REGISTERED: 'The email address entered is already registered.',
  PROVIDER_EMAIL_MISSING: 'Could not get your email address from Facebook.',
  GOOGLE_MARKETPLACE_FAILED:
    'The email address associated with your Google account has already been registered with Tovra, please use your email and password to log in.',
  PROVIDER_INVITE_EMAIL_MISMATCH_GOOGLE:
    'The email provided by Google doesn’t match the email in your invite.',
  PROVIDER_INVITE_EMAIL_MISMATCH_FACEBOOK:
    'The email provided by Facebook doesn’t match the email in your invite.',
  TERMS_NOT_ACCEPTED: 'Please accept the Terms & Conditions.',
  AUTHENTICATION_FAILED: 'Incorrect email address and/or password.',
  GOOGLE_USER_NOT_FOUND: UNKNOWN_GOOGLE_ACCOUNT,
  NO_BRISKO_ACCOUNT_REGISTERED_FOR_GOOGLE_ACCOUNT: UNKNOWN_GOOGLE_ACCOUNT,
  NO_BRISKO_ACCOUNT_REGISTERED_FOR_APPLE_ACCOUNT:
    'This Apple account has not been registered with Tovra. Please <2>sign up</2> to continue.',
  FACEBOOK_USER_NOT_FOUND: UNKNOWN_FACEBOOK_ACCOUNT,
  NO_BRISKO_ACCOUNT_REGISTERED_FOR_FACEBOOK_ACCOUNT: UNKNOWN_FACEBOOK_ACCOUNT,
  NO_BRISKO_ACCOUNT_REGISTERED_FOR_MICROSOFT_ACCOUNT:
    'This Microsoft account has not been registered with Tovra. Please <2>sign up</2> to continue.',
  RESET_CODE_TOO_SOON: 'Please wait before requesting a new password reset code',
  USER_PARTIALLY_MIGRATED:
    'This is the beta version of Tovra. There is limited access, and your account is not available on this system.',
  TWO_FACTOR_AUTH_TOKEN_INVALID: 'Code is invalid.',
  TWO_FACTOR_AUTH_RECOVERY_CODE_INVALID: 'Recovery code is invalid.',
  CODE_MISSING: 'Please enter a recovery code.',
  TOKEN_MISSING: 'Please enter a verification code.',
  TOO_MANY_REQUESTS: 'Too many attempts. Please try again soon.',
  DELETE_ACCOUNT_TOKEN_INVALID:
    'The confirmation code provided was either incorrect or has expired.',
  DELETE_ACCOUNT_FEEDBACK_MISSING:
    'Please enter a comment describing why you are deleting your account.',
}
