import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { GroupModel } from '../../models/boards/GroupModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { Dialog } from '../../ui/kit/Dialog'
import { DialogActions } from '../../ui/kit/DialogActions'
import { DialogContent } from '../../ui/kit/DialogContent'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { useScreenEvents } from '../../ui/kit/screen/screen'
import { Touchable } from '../../ui/kit/Touchable'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { getThemeColours, type PickerTheme } from '../../ui/pickers/styleColours'
import { listCategoryColumns } from './workflow/categoryTree'

interface GroupNavigationModalProps {
  navigation: ScreenNavigation
  projectId: string
  /** The category in view, or one inside of it. */
  groupId?: string | null
  theme: PickerTheme
  isVisible: boolean
  onCloseModal: () => void
}

/** Brings the column of a category into view. */
export function GroupNavigationModal(props: GroupNavigationModalProps) {
  const { isVisible, onCloseModal } = props
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={onCloseModal} title={t('Go to category')}>
      <DialogContent isPadded={false}>
        <View role="menu" aria-label={t('Go to category')}>
          <Categories {...props} />
        </View>
      </DialogContent>
      <DialogActions actions={[{ id: 'cancel', label: t('CANCEL'), onPress: onCloseModal }]} />
    </Dialog>
  )
}

function Categories(props: GroupNavigationModalProps) {
  const { navigation, projectId, groupId, theme, onCloseModal } = props
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const screen = useScreenEvents()
  useForceRender(entityManager.getCollection('GROUP'), 'add remove change')
  const columns = listCategoryColumns(projectId, entityManager)
  const current = columns.find(({ group, inside }) =>
    [group, ...inside].some(({ id }) => id === groupId),
  )?.group
  const open = (group: GroupModel | null) =>
    requestAnimationFrame(() => {
      onCloseModal()
      navigation.setParams({ groupId: group?.id ?? null })
      screen.emit('board:showCategory', group?.id ?? null)
    })
  return [...columns.map(({ group }) => group), null].map((group) => {
    const isCurrent = group === (current ?? null)
    const { uiFill } = getThemeColours(theme, group?.get('style') ?? 'STYLE_10').group
    return (
      <Touchable
        key={group?.id ?? 'UNCATEGORIZED'}
        role="menuitem"
        aria-current={isCurrent}
        onPress={() => open(group)}
        style={styles.row}
      >
        <View style={styles.place}>
          <View style={[isCurrent ? styles.current : styles.dot, { backgroundColor: uiFill }]} />
        </View>
        <Text
          numberOfLines={1}
          style={[typography.body1, styles.name, isCurrent && styles.currentName]}
        >
          {group ? group.get('name') : t('Uncategorized')}
        </Text>
      </Touchable>
    )
  })
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.inside,
    minHeight: 48,
    paddingHorizontal: space.edge,
  },
  place: { width: 18, alignItems: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
  current: { width: 18, height: 18, borderRadius: 9 },
  name: { flexShrink: 1 },
  currentName: { fontWeight: 'bold' },
})
