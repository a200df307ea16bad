import { StyleSheet, Text, View } from 'react-native'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import type { DocumentModel } from '../../models/documents/DocumentModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { space } from '../../ui/kit/tokens'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'

const TYPES = ['PROJECT', 'PAPER', 'PROJECT_BOARD'] as const

/** Who else is a member, by their names. */
function listOthers(document: DocumentModel, entityManager: EntityManager): string[] {
  const users = entityManager.getCollection('USER')
  return document
    .getMemberUserIds()
    .filter((id) => id !== entityManager.user?.id)
    .flatMap((id) => users.get(id)?.getDisplayName() ?? [])
}

function listShared(entityManager: EntityManager) {
  const ownerId = entityManager.user?.id
  return TYPES.flatMap((type): readonly DocumentModel[] => entityManager.getCollection(type).models)
    .filter((document) => document.get('ownerUserId') === ownerId)
    .map((document) => ({ document, others: listOthers(document, entityManager) }))
    .filter(({ others }) => others.length > 0)
}

/** What others lose with the user's account, so that nobody takes it away unawares. */
export function SharedDocuments() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const shared = listShared(useEntityManager())
  if (shared.length === 0) return null
  return (
    <View style={styles.list}>
      <Text style={typography.body1}>{t('Others use these, and will lose them too:')}</Text>
      <View role="list" style={styles.list}>
        {shared.map(({ document, others }) => (
          <View key={document.id} role="listitem">
            <Text style={typography.subtitle2}>{document.get('name')}</Text>
            <Text style={[typography.body2, { color: colors.quiet }]}>{others.join(', ')}</Text>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: space.part } })
