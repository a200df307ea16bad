import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Button } from '../../../ui/kit/Button'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

interface ThreadTopProps {
  discussion: DiscussionModel
  /** There may be older messages. */
  more: boolean
  /** They are on their way. */
  isWaiting: boolean
  /** Asks for them again when they didn't come. */
  retry: (() => void) | null
}

/** Stands above the oldest message. */
export function ThreadTop({ discussion, more, isWaiting, retry }: ThreadTopProps) {
  const { t } = useTranslation()
  const { user } = useEntityManager()
  if (retry) {
    return (
      <View style={styles.top}>
        <Button label={t('Try again')} isBusy={isWaiting} onPress={retry} />
      </View>
    )
  }
  if (more) return isWaiting ? <DiscussionMoreLoader /> : <View style={styles.top} />
  const isOwnNotes = discussion.id === user?.getPersonalDiscussionId()
  return isOwnNotes ? <View style={styles.top} /> : <DiscussionStartMessage />
}

function DiscussionMoreLoader() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <View style={styles.top}>
      <ActivityIndicator aria-label={t('Loading…')} size="small" color={colors.quiet} />
    </View>
  )
}

function DiscussionStartMessage() {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <View style={[styles.top, styles.start, { borderBottomColor: colors.line }]}>
      <Text style={[typography.caption, styles.text, { color: colors.quiet }]}>
        {t('This is the start of the chat')}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  // All are as high: a list that grows asks for older messages again.
  top: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  start: { marginHorizontal: space.edge, borderBottomWidth: StyleSheet.hairlineWidth },
  text: { textAlign: 'center' },
})
