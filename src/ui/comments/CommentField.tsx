import type { ComponentProps, ComponentType, Ref } from 'react'
import { Platform, StyleSheet } from 'react-native'
import {
  type MentionsInput,
  MentionsTextInput,
  type MentionsTextInputProps,
} from '../mentions/MentionsTextInput'
import type { MentionCandidate } from '../mentions/mentionDraft'
import { sendByKey } from '../mentions/sendKey'
import { withInputAccessory } from '../widgets/withInputAccessory'
import { fieldStyles } from './fieldStyles'

const TEXT_INPUT_MIN_HEIGHT = 46
const TEXT_INPUT_REPLY_MIN_HEIGHT = 30
const TEXT_INPUT_MAX_HEIGHT = 150

type FieldProps = MentionsTextInputProps<MentionCandidate> & {
  ref?: Ref<MentionsInput<MentionCandidate>>
}

const FieldWithBar = withInputAccessory(MentionsTextInput as ComponentType<FieldProps>)

type Props = ComponentProps<typeof FieldWithBar> & {
  isReply: boolean
  onSend: () => void
  pickFirst: () => boolean
}

/** The text field of a comment; that of an answer is smaller. */
export function CommentField({
  isReply,
  onSend,
  pickFirst,
  textInputMaxHeight = TEXT_INPUT_MAX_HEIGHT,
  ...props
}: Props) {
  return (
    <FieldWithBar
      {...props}
      {...sendByKey(onSend, pickFirst)}
      multiline
      textInputMinHeight={isReply ? TEXT_INPUT_REPLY_MIN_HEIGHT : TEXT_INPUT_MIN_HEIGHT}
      textInputMaxHeight={textInputMaxHeight}
      textInputStyle={[fieldStyles.text, isReply && styles.reply]}
      suggestionsPanelStyle={fieldStyles.panel}
    />
  )
}

const styles = StyleSheet.create({
  reply: {
    fontSize: 14,
    paddingVertical: 5,
    ...(Platform.OS === 'web' && { lineHeight: 20 }),
  },
})
