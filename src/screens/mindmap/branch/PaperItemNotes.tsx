import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { EntityNotes } from '../../../ui/notes/EntityNotes'
import { CreatedBy } from '../../../ui/people/CreatedBy'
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
      <PaperItemCreatedBy
        createdBy={item.get('createdBy')}
        createdAt={item.get('createdAt')}
        navigation={navigation}
      />
    </View>
  )
}

/** The line at the foot of a branch's notes: who has made the branch, and when. */
function PaperItemCreatedBy(props: ComponentProps<typeof CreatedBy>) {
  const { colors } = useTheme()
  return (
    <View style={[styles.line, { borderTopColor: colors.line }]}>
      <CreatedBy {...props} />
    </View>
  )
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: space.edge,
    paddingVertical: space.line,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
})
