/*
 * Draws two top bars: one with the home action and a long row of right actions, one with the back
 * action, a tag, a long label and a theme background. While they are mounted, a replacement
 * navigation turns its calls into toasts, so a press shows its target and the page stays.
 */
import { useEffect } from 'react'
import { View } from 'react-native'
import { showToast } from '../../../src/platform/toasts'
import { type Navigation, setNavigation } from '../../../src/ui/kit/screen/navigation'
import { TopBarWrapper } from '../../../src/ui/kit/TopBarWrapper'
import { defaultTheme } from '../../../src/ui/theme/defaultTheme'
import { BKTopBar } from '../../../src/ui/topbar/BKTopBar'

/** Tells where it was sent instead of going there. */
const navigation: Navigation = {
  // Without params the text ends in "undefined", since `JSON.stringify(undefined)` gives no
  // string.
  navigate: ({ key, params }) => showToast(`Opens ${key} ${JSON.stringify(params)}`, 'short'),
  goBack: () => showToast('Goes back', 'short'),
  // The optional chaining lets an empty list of routes through as "Leaves undefined".
  reset: (routes) => showToast(`Leaves ${routes[0]?.routeName}`, 'short'),
}

const { CHAT, NOTIFICATIONS, SEARCH, HELP_SUPPORT, CONTACTS, INTEGRATIONS, APP_VERSION } =
  BKTopBar.rightActionPresets

const { BACK, HOME } = BKTopBar.leftActionPresets

export function TopBars() {
  // The navigation is global, so the cleanup sets it back to null on unmount. The empty dependency
  // list installs it once per mount.
  useEffect(() => {
    setNavigation(navigation)
    return () => setNavigation(null)
  }, [])
  // Among the seven presets of the first bar stand a null and the bare string `UNKNOWN`, so the
  // bar meets entries that aren't presets.
  return (
    <View style={{ gap: 16 }}>
      <TopBarWrapper>
        <BKTopBar
          label="My Planner"
          leftAction={HOME}
          rightActions={[
            CHAT,
            null,
            NOTIFICATIONS,
            'UNKNOWN',
            SEARCH,
            HELP_SUPPORT,
            CONTACTS,
            INTEGRATIONS,
            APP_VERSION,
          ]}
        />
      </TopBarWrapper>
      <BKTopBar
        label="Summer festival 2027 with everybody from the northern offices"
        leftAction={BACK}
        tag={{ text: 'ARCHIVED', backgroundColor: '#ffffff', textColor: '#3c3f43' }}
        rightActions={[CHAT, NOTIFICATIONS]}
        useThemeBackground
        theme={defaultTheme}
        themeStyle="STYLE_7"
      />
    </View>
  )
}
