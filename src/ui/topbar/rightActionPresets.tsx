import type { ReactElement } from 'react'
import { AppConfig } from '../../basics/appConfig'
import type { Translate } from '../../i18n/lookup'
import type { IconName } from '../icons/BKIcons'
import { WrapperIcon } from '../icons/WrapperIcon'
import { MaterialIcon } from '../kit/MaterialIcon'
import type { RouteTarget } from '../kit/screen/navigation'
import type { TopBarAction } from '../kit/TopBar'
import { External } from '../markup/External'
import { ChatPicture, NotificationsPicture } from './pictures'

export const rightActionPresets = {
  APP_VERSION: 'APP_VERSION',
  CHAT: 'CHAT',
  CONTACTS: 'CONTACTS',
  HELP_SUPPORT: 'HELP_SUPPORT',
  INTEGRATIONS: 'INTEGRATIONS',
  NOTIFICATIONS: 'NOTIFICATIONS',
  SEARCH: 'SEARCH',
} as const

type RightActionPreset = keyof typeof rightActionPresets

interface PresetSurroundings {
  t: Translate
  hasUnreadChats: boolean
  undismissedCount: number
  /** Of the pictures, on a coloured bar. */
  tint?: string
  /** Opens a screen of the app. */
  open: (to: RouteTarget) => void
}

const ICON_SIZE = 20
const ICON_COLOUR = '#BACFD7'

const glyph = (name: IconName): ReactElement => (
  <WrapperIcon name={name} size={ICON_SIZE} color={ICON_COLOUR} />
)

/** The press is drawn before the app is left. */
const openAccountSite = (path: string) => () => {
  requestAnimationFrame(() => External.openBrowser({ path, type: 'ACCOUNT' }))
}

const presets: Record<RightActionPreset, (surroundings: PresetSurroundings) => TopBarAction> = {
  APP_VERSION: () => ({
    key: 'version',
    label: AppConfig.app.version,
    leadingIcon: (
      <MaterialIcon
        name="cellphone"
        size={ICON_SIZE}
        color={ICON_COLOUR}
        style={{ lineHeight: ICON_SIZE }}
      />
    ),
    show: 'never',
    disabled: true,
  }),
  CHAT: ({ t, hasUnreadChats, tint, open }) => ({
    key: 'people',
    label: t('Chat'),
    fullLabel: hasUnreadChats ? `${t('Chat')}, ${t('Unread messages')}` : undefined,
    leadingIcon: <ChatPicture hasUnread={hasUnreadChats} tint={tint} />,
    show: 'always',
    onPress: () => open({ routeName: 'People' }),
  }),
  CONTACTS: ({ t }) => ({
    key: 'contacts',
    label: t('Contacts'),
    leadingIcon: glyph('users'),
    show: 'never',
    onPress: openAccountSite('/contacts'),
  }),
  HELP_SUPPORT: ({ t, open }) => ({
    key: 'help',
    label: t('Help & Support'),
    leadingIcon: glyph('help'),
    show: 'never',
    onPress: () => open({ routeName: 'Help', key: 'Help' }),
  }),
  INTEGRATIONS: ({ t }) => ({
    key: 'integrations',
    label: t('Integrations'),
    leadingIcon: glyph('ac_integration_40px'),
    show: 'never',
    onPress: openAccountSite('/integrations'),
  }),
  NOTIFICATIONS: ({ t, undismissedCount, tint, open }) => ({
    key: 'notifications',
    label: t('Notifications'),
    fullLabel: undismissedCount > 0 ? `${t('Notifications')} (${undismissedCount})` : undefined,
    leadingIcon: <NotificationsPicture count={undismissedCount} tint={tint} />,
    show: 'always',
    onPress: () =>
      open({ routeName: 'Notifications', key: 'Notifications', params: { view: 'UNREAD' } }),
  }),
  SEARCH: ({ t, open }) => ({
    key: 'search',
    label: t('Search Tasks'),
    leadingIcon: glyph('search'),
    show: 'never',
    onPress: () => open({ routeName: 'Search', key: 'Search' }),
  }),
}

/** The ready-made action of this name, or null when there is none. */
export function createPresetAction(
  name: string,
  surroundings: PresetSurroundings,
): TopBarAction | null {
  return Object.hasOwn(presets, name) ? presets[name as RightActionPreset](surroundings) : null
}
