import { useState } from 'react'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { keyboard } from '../../../platform/keyboard'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { CircleButton } from '../../../ui/buttons/CircleButton'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { EmojiPicker } from '../../../ui/emoji/EmojiPicker'
import type { PickedEmoji } from '../../../ui/emoji/emojiSet'
import { AttachButton } from '../../../ui/files/AttachButton'
import type { PickedFile } from '../../../ui/files/FilePicker'
import { KEEPS_FOCUS } from '../../../ui/kit/focus/typingFocus'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'

interface Props {
  discussion: DiscussionModel
  onPressMention: () => void
  onPickEmoji: (emoji: string) => void
  onPickFile: (file: PickedFile) => void
  onPressSendTask: () => void
}

/** What else than letters a message can have. */
export function ComposerActions({
  discussion,
  onPressMention,
  onPickEmoji,
  onPickFile,
  onPressSendTask,
}: Props) {
  const { t } = useTranslation()
  const { user } = useEntityManager()
  const [isPickingEmoji, setIsPickingEmoji] = useState(false)
  const pickEmoji = () => {
    // In a browser the picker takes the focus by itself, and gives it back.
    if (Platform.OS !== 'web') keyboard.dismiss()
    setIsPickingEmoji(true)
  }
  const select = ({ native }: PickedEmoji) => {
    setIsPickingEmoji(false)
    onPickEmoji(native)
  }
  const isDirect = discussion.isDirectDiscussion()
  const hasPartner = isDirect && discussion.id !== user?.getPersonalDiscussionId()
  const iconColor = theme.colors.quiet
  return (
    <View {...KEEPS_FOCUS} style={styles.bar}>
      {!isDirect && (
        <CircleButton label={t('Mention someone')} onPress={onPressMention}>
          <Text style={styles.mention}>@</Text>
        </CircleButton>
      )}
      <CircleIconButton
        label={t('Emoji')}
        iconName="emoji"
        iconColor={iconColor}
        onPress={pickEmoji}
      />
      <AttachButton label={t('Add attachment')} onPick={onPickFile} />
      {hasPartner && (
        <CircleIconButton
          label={t('Send a task')}
          iconName="insert_tasks"
          iconColor={iconColor}
          onPress={onPressSendTask}
        />
      )}
      <EmojiPicker
        visible={isPickingEmoji}
        onSelect={select}
        onPressClose={() => setIsPickingEmoji(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  mention: { ...typography.title, fontWeight: '700', color: theme.colors.primaryVariant },
})
