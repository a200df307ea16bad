import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { DateUtils } from '../../i18n/DateUtils'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskFeedItemModel } from '../../models/tasks/TaskFeedItemModel'
import { clipText } from '../../text/clipText'
import { useEntityManager } from '../base/useEntityManager'
import { AddReactionButton } from '../emoji/AddReactionButton'
import { theme } from '../kit/theme'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { Text } from '../widgets/Text'
import { getUserDetails } from './feedAuthor'

interface FeedDetailsProps {
  taskFeedItem: TaskFeedItemModel
  style?: StyleProp<ViewStyle>
  /** Without it, there is no button for reactions. */
  onAddReactionPress?: (taskFeedItem: TaskFeedItemModel) => void
}

const MAX_NAME_LENGTH = 80

/** The line below an entry: who did it and when, and the way to react. */
export function FeedDetails({ taskFeedItem, style, onAddReactionPress }: FeedDetailsProps) {
  const { t } = useTranslation()
  const author = getUserDetails(taskFeedItem, useEntityManager())
  const userName = clipText(author.getDisplayName(), MAX_NAME_LENGTH)
  const createdAt = DateUtils.getFormattedDateShort(t, taskFeedItem.get('createdAt'))
  return (
    <View style={[styles.line, style]}>
      <Text style={styles.text}>
        <Trans>
          <Text style={styles.name}>{named({ userName })}</Text>
          {' - '}
          {named({ createdAt })}
        </Trans>
      </Text>
      {onAddReactionPress && (
        <AddReactionButton onButtonPress={() => onAddReactionPress(taskFeedItem)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.part },
  text: { ...typography.caption, flex: 1, paddingVertical: space.line, color: theme.colors.quiet },
  name: { fontSize: typography.caption.fontSize, fontWeight: 'bold' },
})
