import { useCallback, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { getEntityRoute } from '../../../../app/routes/entityRoutes'
import type { EntityManager } from '../../../../entities/EntityManager'
import { useTranslation } from '../../../../i18n/useTranslation'
import type { PaperModel } from '../../../../models/maps/PaperModel'
import { device } from '../../../../platform/device'
import { useEntityManager } from '../../../../ui/base/useEntityManager'
import { useForceRender } from '../../../../ui/base/useForceRender'
import { useLiveRows } from '../../../../ui/base/useLiveList'
import { SvgIcon } from '../../../../ui/icons/SvgIcon'
import { Button } from '../../../../ui/kit/Button'
import { IconButton } from '../../../../ui/kit/IconButton'
import { getNavigation } from '../../../../ui/kit/screen/navigation'
import { space } from '../../../../ui/kit/tokens'
import { useTheme } from '../../../../ui/kit/useTheme'
import { useWayToBranch } from '../canvas/useWayToBranch'
import { PaperItemCategoriesDialog } from './PaperItemCategoriesDialog'
import { SelectionTools } from './SelectionTools'
import { listCategories } from './selectedItems'

export interface PaperToolbarProps {
  paper: PaperModel
  enableMultiSelect: boolean
  /** In the order in which they were selected; another list only when it has changed. */
  selectedItemIds: readonly string[]
  onPressMultiSelect: () => void
  onPressToggleFullscreen: () => void
  fullscreen: boolean
  /** For screens that show something else of the map. */
  showMapShortcut?: boolean
}

/** The strip under the top bar of a mind map: what can be done with the view, or with a selection. */
export function PaperToolbar({ enableMultiSelect, selectedItemIds, ...view }: PaperToolbarProps) {
  const { colors } = useTheme()
  return (
    <View style={[styles.strip, { backgroundColor: colors.surface, borderTopColor: colors.line }]}>
      {enableMultiSelect ? (
        <SelectionTools paper={view.paper} selectedItemIds={selectedItemIds} />
      ) : (
        <ViewTools {...view} />
      )}
    </View>
  )
}

const TYPES = ['PAPER_ITEM'] as const

/** What can be done while nothing is selected. */
function ViewTools({
  paper,
  onPressMultiSelect,
  onPressToggleFullscreen,
  fullscreen,
  showMapShortcut = true,
}: Omit<PaperToolbarProps, 'enableMultiSelect' | 'selectedItemIds'>) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { user } = useEntityManager()
  const [showCategories, setShowCategories] = useState(false)
  const row = useRef<View>(null)
  useWayToBranch(row)
  useForceRender(paper, 'change:members')
  const isMember = paper.isUserMember(user?.id ?? '') !== undefined
  const openCategory = (_event: unknown, id: string) => {
    getNavigation()?.navigate(getEntityRoute('PaperItem', id))
    setShowCategories(false)
  }
  return (
    <View ref={row} style={styles.row}>
      {!device.isTablet && (
        <>
          <IconButton
            icon={<SvgIcon name="rotate-screen" size={24} />}
            label={fullscreen ? t('Leave full screen') : t('Full screen')}
            onPress={onPressToggleFullscreen}
          />
          {(showMapShortcut || isMember) && <Separator />}
        </>
      )}
      {showMapShortcut && (
        <IconButton
          icon="map-outline"
          label={t('Back to Map View')}
          onPress={() => getNavigation()?.navigate(getEntityRoute('Paper', paper.id))}
        />
      )}
      {showMapShortcut && isMember && <Separator />}
      {isMember && (
        <CategoriesButton
          paper={paper}
          onPress={() => {
            Keyboard.dismiss()
            setShowCategories(true)
          }}
        />
      )}
      <IconButton
        icon="checkbox-multiple-marked-outline"
        label={t('Multi-Select')}
        color={colors.primary}
        onPress={onPressMultiSelect}
        style={styles.last}
      />
      <PaperItemCategoriesDialog
        paper={paper}
        isVisible={showCategories}
        onClose={() => setShowCategories(false)}
        onPressCategory={openCategory}
      />
    </View>
  )
}

function CategoriesButton({
  paper,
  onPress,
}: Pick<PaperToolbarProps, 'paper'> & { onPress: () => void }) {
  const { t } = useTranslation()
  const read = useCallback(
    (entityManager: EntityManager) => listCategories(paper, entityManager),
    [paper],
  )
  const categoriesCount = useLiveRows(TYPES, read).length
  return (
    <Button label={t('CATEGORIES ({{categoriesCount}})', { categoriesCount })} onPress={onPress} />
  )
}

function Separator() {
  const { colors } = useTheme()
  return <View style={[styles.separator, { backgroundColor: colors.line }]} />
}

const styles = StyleSheet.create({
  strip: { borderTopWidth: StyleSheet.hairlineWidth },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    gap: space.line,
    paddingHorizontal: space.part,
  },
  separator: { width: 1, height: 24 },
  last: { marginStart: 'auto' },
})
