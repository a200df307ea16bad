import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { SvgIcon } from '../../../ui/icons/SvgIcon'
import { elevation } from '../../../ui/kit/motion/elevation'
import { useSinglePress } from '../../../ui/kit/press/useSinglePress'
import { Touchable } from '../../../ui/kit/Touchable'
import { useTheme } from '../../../ui/kit/useTheme'
import { actionLooks, getActionsByType, type ItemAction } from './getActionsByType'
import { useItemActions } from './useItemActions'

interface ToolbarProps {
  item: ProjectBoardItemModel
  /** Called with what was done, or what a panel is now to do. */
  onActionSelect: (action: ItemAction) => void
}

/** What can be done with an item, in one row. */
export function Toolbar({ item, onActionSelect }: ToolbarProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { colors } = useTheme()
  const act = useItemActions(item)
  useForceRender(item, 'change:pinned change:locked change:reactions change:group change:type')
  const isLocked = item.isLocked()
  const switches: Partial<Record<ItemAction, boolean>> = {
    LIKE: item.hasVote(entityManager),
    PIN: item.isPinned(),
    LOCK: isLocked,
  }
  return (
    <View role="toolbar" aria-label={t('Item')} style={[styles.bar, { borderColor: colors.line }]}>
      {getActionsByType(item.getType(), item.isGroup()).map((action) => (
        <ToolbarButton
          key={action}
          action={action}
          isOn={switches[action]}
          disabled={isLocked && action !== 'LOCK'}
          onPress={() => act(action) && onActionSelect(action)}
        />
      ))}
    </View>
  )
}

/** They lead out of the app, where a double press would open two windows. */
const LEADS_OUT: ReadonlySet<ItemAction> = new Set(['OPEN', 'DOWNLOAD'])

interface ToolbarButtonProps {
  action: ItemAction
  /** For those that switch something. */
  isOn?: boolean
  disabled: boolean
  onPress: () => void
}

function ToolbarButton({ action, isOn, disabled, onPress }: ToolbarButtonProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { iconName, label } = actionLooks[action]
  const pressOnce = useSinglePress(onPress)
  return (
    <Touchable
      label={t(label)}
      isOn={isOn}
      disabled={disabled}
      onPress={LEADS_OUT.has(action) ? pressOnce : onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      <View style={[styles.icon, isOn && { backgroundColor: colors.tint }]}>
        <SvgIcon name={iconName} size={18} />
      </View>
    </Touchable>
  )
}

export const TOOLBAR_HEIGHT = 50

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: 360,
    maxWidth: '100%',
    height: TOOLBAR_HEIGHT,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: TOOLBAR_HEIGHT / 2,
    backgroundColor: '#fff',
    ...elevation(10),
  },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOOLBAR_HEIGHT / 2,
  },
  disabled: { opacity: 0.3 },
  icon: { padding: 8, borderRadius: 17 },
})
