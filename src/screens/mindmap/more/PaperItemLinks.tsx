import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppConfig } from '../../../app/appConfig'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { Button } from '../../../ui/kit/Button'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { hasBranchRight, mayEditBranch } from '../../../ui/rights/branchRights'
import { copyAndTell } from '../../../ui/widgets/copyAndTell'
import type { BranchTabProps } from '../branch/branchTabs'
import { AddLinkDialog } from './AddLinkDialog'
import { MoreHeading } from './MoreHeading'
import { PaperItemLinksItem } from './PaperItemLinksItem'

/** The links from a branch to others, and the address of the branch itself. */
export function PaperItemLinks({
  item,
  paper,
  navigation,
}: Pick<BranchTabProps, 'item' | 'paper' | 'navigation'>) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const [isAdding, setIsAdding] = useState(false)
  useForceRender(item, 'change:linkedEntities')
  useForceRender(paper, 'change:permissions')
  const ids = [...new Set(item.getLinkedPaperItemIds())]
  const mayEdit = hasBranchRight(item, 'update/linkedEntities', entityManager)
  const copy = () =>
    copyAndTell(
      `${AppConfig.services.webapp.url}/branches/${item.id}`,
      t('Link copied to clipboard!'),
    )
  const add = (id?: string) => {
    setIsAdding(false)
    // The map may have been archived meanwhile.
    if (id && mayEditBranch(item, 'update/linkedEntities', { entityManager, navigation, t })) {
      item.addLinkedPaperItem(entityManager, id)
    }
  }
  return (
    <View>
      <View style={styles.head}>
        <MoreHeading text={t('Branch links')} />
        <View style={styles.buttons}>
          <Button label={t('Copy')} onPress={copy} />
          <Button label={t('Add Link')} disabled={!mayEdit} onPress={() => setIsAdding(true)} />
        </View>
      </View>
      {ids.map((id) => (
        <PaperItemLinksItem
          key={id}
          paperItemId={id}
          navigation={navigation}
          disabled={!mayEdit}
          onPressRemoveLink={() => item.removeLinkedPaperItem(entityManager, id)}
        />
      ))}
      {ids.length === 0 && (
        <Text style={[typography.body1, styles.none, { color: colors.quiet }]}>
          {t('No links')}
        </Text>
      )}
      <AddLinkDialog isVisible={isAdding} onClose={add} />
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', paddingEnd: space.part },
  // Where they don't fit beside the heading, they stand together below it.
  buttons: { flexDirection: 'row', marginStart: 'auto' },
  none: { paddingHorizontal: space.edge, paddingVertical: space.part },
})
