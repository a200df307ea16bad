import { readBuildSettings } from '../platform/buildSettings'
import type { BuildSettings } from '../platform/buildSettings/types'
import { type Device, device } from '../platform/device'

/** What differs from one environment to the next. */
const SWITCHES = {
  debug: { isSocialAuthEnabled: true, isDebugScreenEnabled: true },
  dev: { isSocialAuthEnabled: true, isDebugScreenEnabled: true },
  integration: { isSocialAuthEnabled: true, isDebugScreenEnabled: true },
  beta: { isSocialAuthEnabled: true, isDebugScreenEnabled: true },
  preview: { isSocialAuthEnabled: false, isDebugScreenEnabled: false },
  release: { isSocialAuthEnabled: true, isDebugScreenEnabled: false },
} as const

type Environment = keyof typeof SWITCHES

interface ResellerAssets {
  paperDefaultLayout?: string
  branchLabelColourMatch?: boolean
}

interface PartnerAssets {
  url: string
  label: string
}

const RESELLER_ASSETS: Readonly<Record<string, ResellerAssets>> = {
  'Korrin Academy': { paperDefaultLayout: 'NONE', branchLabelColourMatch: true },
}

const SHARED = {
  sync: {
    usePubnub: true,
    usePolling: true,
    pollingFrequency: 5 * 60 * 1000,
    showSyncUI: false,
  },
  fieldValidation: {
    fullnameMaxLength: 127,
    passwordMinLength: 10,
    passwordMaxLength: 255,
  },
  resellerAssets: RESELLER_ASSETS,
  releaseDates: {
    myplanner: '2018-08-06',
    chat: '2019-03-18 13:00',
    home: '2019-04-14 06:00',
    tovra: '2019-06-10 08:15',
    newSidebar: '2020-01-30T12:00:00.000Z',
  },
  useFileStorageDriver: true,
  usePreClippedCoverImage: false,
  usePreClippedAssignedAvatarImage: false,
  isEdge: false,
  refreshDependencyMarkers: false,
  tooltip: { delay: { short: 300 } },
}

type Versions = Pick<Device, 'sourceName' | 'readableVersion' | 'versionName'>

/** Builds the configuration of one environment; anything but the six known names is a broken build. */
export function createAppConfig(settings: BuildSettings, versions: Versions) {
  const env = settings.ENV
  if (!isEnvironment(env)) throw new Error(`Unknown environment "${env}"`)
  const tovraPartnerAssets: Readonly<Record<string, PartnerAssets>> = {
    pellwick: { url: settings.PARTNER_URL, label: 'PELLWICK LIMITED' },
  }
  return {
    ...SHARED,
    ...SWITCHES[env],
    env,
    app: { version: versions.versionName },
    source: {
      name: versions.sourceName,
      version: versions.readableVersion,
      deployed: settings.VERSION_DATE,
    },
    services: {
      auth: { url: settings.SERVICE_HOST_AUTH },
      api: { url: settings.SERVICE_HOST_API },
      webapp: { url: settings.SERVICE_HOST_WEBAPP },
      share: { url: settings.SERVICE_HOST_SHARE },
      account: { url: settings.SERVICE_HOST_ACCOUNT },
      google: { url: settings.SERVICE_HOST_GOOGLE },
      evernote: { url: settings.SERVICE_HOST_EVERNOTE },
      sns: { url: settings.SERVICE_HOST_SNS },
    },
    google: { clientId: settings.GOOGLE_CLIENT_ID_WEB },
    pubnub: { subscribeKey: settings.PUBNUB_KEY },
    sentry: { id: settings.SENTRY_ID },
    discussionUuidNamespace: settings.DISCUSSION_ID,
    website: { url: settings.SERVICE_HOST_WEBSITE },
    supportEmail: settings.SUPPORT_EMAIL,
    socialHandle: settings.SOCIAL_HANDLE,
    /** Where the pictures of emoji lie, without "https://". */
    emojiHost: settings.EMOJI_HOST,
    tovraPartnerAssets,
  }
}

function isEnvironment(name: string): name is Environment {
  return Object.hasOwn(SWITCHES, name)
}

type DeepReadonly<T> = { readonly [Key in keyof T]: DeepReadonly<T[Key]> }

type AppConfiguration = DeepReadonly<ReturnType<typeof createAppConfig>>

/** The one configuration of this process. */
export const AppConfig: AppConfiguration = createAppConfig(readBuildSettings(), device)
