import { ScrollView, StyleSheet } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import type { IconName } from '../../../ui/icons/BKIcons'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { Divider } from '../../../ui/kit/Divider'
import { ListItem } from '../../../ui/kit/ListItem'
import { useSinglePress } from '../../../ui/kit/press/useSinglePress'
import { column, space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { hasBranchRight } from '../../../ui/rights/branchRights'
import type { BranchTabProps } from '../branch/branchTabs'
import { MoreHeading } from './MoreHeading'
import { PaperItemLinks } from './PaperItemLinks'
import { useMapClipboard } from './useMapClipboard'

/** Where a branch leads to, and the clipboard of its mind map. */
export function PaperItemMore({ item, paper, navigation }: BranchTabProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  useForceRender(paper, 'change:permissions')
  const { engine, models } = useMapClipboard()
  const [first] = models
  const isCut =
    first?.cut === true &&
    [first, ...first.getDescendantModels(entityManager)].some(({ id }) => id === item.id)
  const mayCreate = paper.checkPermission('paper/paperItem/create')
  // Without it, the clipboard takes nothing from the map and puts nothing there.
  const mayRearrange = paper.checkPermission('paper/paperItem/update')
  // The central idea stays where it is.
  const isMovable = !item.isMainIdea()
  const mayDelete = hasBranchRight(item, 'update/deleted', entityManager)
  const draw = (name: IconName) => <WrapperIcon name={name} size={24} color={colors.primary} />
  const target: PaperItemModel[] = [item]
  const paste = useSinglePress(() => engine?.paste(target))
  return (
    <ScrollView contentContainerStyle={[column.text, styles.page]}>
      <PaperItemLinks item={item} paper={paper} navigation={navigation} />
      <MoreHeading text={t('More Options')} />
      <ListItem
        title={t('Copy branch')}
        icon={draw('editor_options_copy')}
        disabled={!mayCreate || !isMovable}
        onPress={() => engine?.copy(target)}
      />
      <Divider />
      <ListItem
        title={t('Cut branch')}
        icon={draw('editor_options_cut')}
        disabled={!mayRearrange || !mayDelete || isCut || !isMovable}
        onPress={() => engine?.cut(target)}
      />
      <Divider />
      <ListItem
        title={t('Paste (clipboard as children)')}
        icon={draw('editor_options_paste')}
        disabled={!mayRearrange || !mayCreate || isCut || models.length === 0}
        onPress={paste}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { paddingVertical: space.part } })
