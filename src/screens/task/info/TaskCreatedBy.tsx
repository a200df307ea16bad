import { memo } from 'react'
import { StyleSheet, Text } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { DateUtils } from '../../../i18n/DateUtils'
import { named, Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import { generateDiscussionUuid } from '../../../models/chats/DiscussionUuid'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { clipText } from '../../../text/clipText'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import type { Navigation } from '../../../ui/kit/navigation'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { LinkRun } from '../../../ui/markup/LinkRun'

interface TaskCreatedByProps {
  task: TaskModel
  navigation: Pick<Navigation, 'navigate'>
}

/** Who made a task, and when. Their name opens the chat with them, one's own the personal notes. */
export const TaskCreatedBy = memo(({ task, navigation }: TaskCreatedByProps) => {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const ownId = entityManager.user?.id ?? ''
  const creatorId = task.get('createdBy')
  const users = entityManager.getCollection('USER')
  const creator = useEntityValue(users, 'add remove', () => users.get(creatorId))
  useForceRender(creator, 'change:fullname')

  const createdAtText = DateUtils.getFormattedDateShort(t, task.get('createdAt'))
  const openChat = () => {
    const userIds = creatorId === ownId ? [ownId] : [ownId, creatorId ?? '']
    navigation.navigate(getEntityRoute('People', generateDiscussionUuid(userIds)))
  }
  return (
    <Text style={[typography.body2, styles.line, { color: colors.onSurface }]}>
      {creatorId === ownId ? (
        <Trans>
          {'Created by '}
          <LinkRun onPress={openChat} style={styles.link}>
            You
          </LinkRun>
          {' on '}
          {named({ createdAtText })}
        </Trans>
      ) : creator ? (
        <Trans>
          Created by{' '}
          <LinkRun onPress={openChat} style={styles.link}>
            {named({ label: clipText(creator.getDisplayName(), 20) })}
          </LinkRun>{' '}
          on {named({ createdAtText })}
        </Trans>
      ) : (
        <Trans>
          Created by <Text style={styles.link}>an unknown user</Text> on {named({ createdAtText })}
        </Trans>
      )}
    </Text>
  )
})

const styles = StyleSheet.create({
  // The pressable area of the box below would cover the names.
  line: { zIndex: 1, flexGrow: 1, fontWeight: 'bold', textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
})
