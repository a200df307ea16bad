import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { EntityNotes } from '../../../ui/notes/EntityNotes'
import { CreatedByBar } from '../../../ui/people/CreatedByBar'
import { hasBranchRight, mayEditBranch } from '../../../ui/rights/branchRights'
import type { BranchTabProps } from './branchTabs'

const RIGHT = 'update/description'

const SHOWN = 'change:tinymceNotes change:userIdEditingTinymceNotes change:description'

/** The notes of a branch, and who has made it. */
export function PaperItemNotes({ item, paper, navigation, isActive }: BranchTabProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  useForceRender(item, SHOWN)
  useForceRender(paper, 'change:permissions')
  return (
    <View style={styles.tab}>
      <View style={styles.tab}>
        {/* Each editor is a web page of its own. */}
        {isActive && (
          <EntityNotes
            entity={item}
            hasRight={() => hasBranchRight(item, RIGHT, entityManager)}
            askForRight={() => mayEditBranch(item, RIGHT, { entityManager, navigation, t })}
            onWrite={() => paper.updateLocalLastUpdatedValues(entityManager)}
          />
        )}
      </View>
      <CreatedByBar
        createdBy={item.get('createdBy')}
        createdAt={item.get('createdAt')}
        navigation={navigation}
      />
    </View>
  )
}

const styles = StyleSheet.create({ tab: { flex: 1 } })
