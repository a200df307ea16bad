import type { ReactElement, ReactNode } from 'react'
import { StatusBar, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context'
import type { Translate } from '../../i18n/lookup'
import { useTranslation } from '../../i18n/useTranslation'
import { cutLine } from '../../text/lengths'
import { IconButton } from './IconButton'
import type { IconSource } from './KitIcon'
import { useOpenWhile } from './layers/useOpenWhile'
import { Menu } from './Menu'
import { rowStyles } from './rowStyles'
import { useScreenTitle } from './screen/ScreenTitle'
import { TopBarTitle } from './TopBarTitle'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

export interface TopBarAction {
  key: string
  label: string
  /** What screen readers say, where the icon tells more than the label. */
  fullLabel?: string
  leadingIcon?: IconSource
  trailingIcon?: ReactElement
  onPress?: () => void
  /** In the bar itself, or as an entry of its one overflow menu. */
  show: 'always' | 'never'
  disabled?: boolean
}

export interface TopBarProps {
  label?: string
  leftIcon?: IconSource
  /** What the left button does, for screen readers. */
  leftLabel?: string
  onPressLeftIcon?: () => void
  /** Takes the place of the left button. */
  leftNode?: ReactNode
  /** Stands after the title. */
  tag?: ReactNode
  rightActions?: readonly TopBarAction[]
  /** Dialogs on phones that keep clear of the status bar by themselves. */
  ignoreSafeArea?: boolean
  height?: number
  backgroundColor?: string
  color?: string
  style?: StyleProp<ViewStyle>
}

/** The bar at the top of a screen or a full-screen dialog. */
export function TopBar({
  label: given = '',
  leftIcon,
  leftLabel,
  onPressLeftIcon,
  leftNode,
  tag,
  rightActions = [],
  ignoreSafeArea = false,
  height = 56,
  backgroundColor,
  color,
  style,
}: TopBarProps) {
  const { colors } = useTheme()
  const { t } = useTranslation()
  const insets = useSafeAreaInsets()
  const label = cutLine(given)
  useScreenTitle(label)
  const text = color ?? colors.onSurface
  const taken = estimateButtons(rightActions) + (leftNode || leftIcon ? BUTTON : 0)
  return (
    <View
      style={[
        { backgroundColor: backgroundColor ?? colors.surface },
        !ignoreSafeArea && reachEdges(insets),
        style,
      ]}
    >
      {/* The system's own signs stand on the bar, so they go with its text. */}
      {!ignoreSafeArea && (
        <StatusBar barStyle={text === colors.onPrimary ? 'light-content' : 'dark-content'} />
      )}
      <View style={[styles.row, { minHeight: height }]}>
        {leftNode ??
          (leftIcon && (
            <IconButton
              icon={leftIcon}
              label={leftLabel ?? nameLeftButton(t, leftIcon)}
              color={text}
              onPress={onPressLeftIcon}
            />
          ))}
        <View style={styles.title}>
          <TopBarTitle text={label} color={text} taken={taken} mayWrap={!tag} />
          {tag}
        </View>
        {rightActions
          .filter(({ show }) => show === 'always')
          .map((action) => (
            <BarAction key={action.key} action={action} color={text} />
          ))}
        <Overflow actions={rightActions.filter(({ show }) => show === 'never')} color={text} />
      </View>
    </View>
  )
}

/** Pages keep their content clear of notches, but the ground of the bar goes on under them. */
const reachEdges = ({ top, left, right }: EdgeInsets): ViewStyle => ({
  paddingTop: top,
  marginLeft: -left,
  paddingLeft: left,
  marginRight: -right,
  paddingRight: right,
})

/** With the space beside it. */
const BUTTON = 48

/** How wide the buttons after the title are, with the spaces at the edges of the bar. */
function estimateButtons(actions: readonly TopBarAction[]): number {
  const shown = actions.filter(({ show }) => show === 'always')
  const widths = shown.map(({ leadingIcon, label }) =>
    leadingIcon ? BUTTON : 20 + 9 * label.length,
  )
  const overflow = shown.length < actions.length ? BUTTON : 0
  return widths.reduce((sum, width) => sum + width, 32 + overflow)
}

function nameLeftButton(t: Translate, icon: IconSource): string {
  if (icon === 'menu') return t('Menu')
  return icon === 'close' ? t('Close') : t('Back')
}

function BarAction({ action, color }: { action: TopBarAction; color: string }) {
  const { label, fullLabel = label, leadingIcon, onPress, disabled } = action
  if (leadingIcon) {
    return (
      <IconButton
        icon={leadingIcon}
        label={fullLabel}
        color={color}
        onPress={onPress}
        disabled={disabled}
      />
    )
  }
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      style={[styles.text, disabled && rowStyles.disabled]}
    >
      <Text style={[typography.button, { color }]}>{label}</Text>
    </Touchable>
  )
}

function Overflow({ actions, color }: { actions: readonly TopBarAction[]; color: string }) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useOpenWhile(actions.length > 0)
  if (actions.length === 0) return null
  return (
    <Menu
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      trigger={
        <IconButton
          icon="dots-vertical"
          label={t('More options')}
          color={color}
          onPress={() => setIsOpen(true)}
        />
      }
      entries={actions.map(({ leadingIcon, show: _, ...entry }) => ({
        ...entry,
        icon: leadingIcon,
      }))}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, gap: 4 },
  title: {
    flex: 1,
    flexDirection: 'row',
    // Beside a long title, a tag would leave little of it.
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 8,
  },
  text: { minWidth: 44, minHeight: 44, justifyContent: 'center', padding: 8, borderRadius: 8 },
})
