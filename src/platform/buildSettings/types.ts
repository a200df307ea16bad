export const BUILD_SETTINGS = [
  'ENV',
  'VERSION_DATE',
  'SERVICE_HOST_AUTH',
  'SERVICE_HOST_API',
  'SERVICE_HOST_WEBAPP',
  'SERVICE_HOST_SHARE',
  'SERVICE_HOST_ACCOUNT',
  'SERVICE_HOST_GOOGLE',
  'SERVICE_HOST_EVERNOTE',
  'SERVICE_HOST_SNS',
  'SERVICE_HOST_WEBSITE',
  'APPLE_SIGN_IN',
  'GOOGLE_CLIENT_ID_WEB',
  'GOOGLE_CLIENT_ID_IOS',
  'MICROSOFT_CLIENT_ID',
  'FACEBOOK_APP_ID',
  'PUBNUB_KEY',
  'PUBNUB_ORIGIN',
  'SENTRY_ID',
  'SENTRY_KEY',
  'SENTRY_HOST',
  'DISCUSSION_ID',
  'KEYCHAIN_GROUP',
  'PARTNER_URL',
  'SUPPORT_EMAIL',
  'SOCIAL_HANDLE',
  'EMOJI_HOST',
  'APP_STORE_ID',
  'AGENT',
] as const

/** What the build was told about its surroundings, each as text; an unset value is ''. */
export type BuildSettings = Record<(typeof BUILD_SETTINGS)[number], string>

export type ReadBuildSettings = () => BuildSettings
