import { useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { longestChatName } from '../../../models/chats/longestChatName'
import { keyboard } from '../../../platform/keyboard'
import { keepOrder } from '../../../text/keepOrder'
import { hasOwnKeyboard } from '../../../ui/fields/hasOwnKeyboard'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { elevation } from '../../../ui/kit/motion/elevation'
import { Touchable } from '../../../ui/kit/Touchable'
import { column, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useFieldFocus } from '../../../ui/kit/useFieldFocus'
import { useTheme } from '../../../ui/kit/useTheme'
import { getFileUri } from '../../../ui/upload/uploadFile'
import { DiscussionAvatar } from '../rows/DiscussionAvatar'
import { DiscussionAvatarDialog } from './DiscussionAvatarDialog'
import type { PictureChoice } from './useChatForm'

interface DiscussionEditDetailsProps {
  /** None for a chat that is being made. */
  discussion?: DiscussionModel
  name: string
  /** What the chat is called without a name. */
  memberNames: readonly string[]
  picture: PictureChoice
  onChangeName: (name: string) => void
  onChangePicture: (choice: PictureChoice) => void
}

/** Each name in its own direction of writing, whatever stands beside it. */
const joinNames = (names: readonly string[]): string =>
  names.map((name) => `\u2069\u2068${keepOrder(name)}\u2069\u2068`).join(', ')

/** The picture and the name of a chat, both to be changed. */
export function DiscussionEditDetails({
  discussion,
  name,
  memberNames,
  picture,
  onChangeName,
  onChangePicture,
}: DiscussionEditDetailsProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [isChoosing, setIsChoosing] = useState(false)
  const choosePicture = () => {
    keyboard.dismiss()
    setIsChoosing(true)
  }
  return (
    <View style={{ borderBottomWidth: 1, borderBottomColor: colors.line }}>
      <View style={[column.text, styles.row]}>
        <Touchable label={t('Choose a chat image')} onPress={choosePicture} style={styles.picture}>
          <DiscussionAvatar
            discussion={discussion}
            diameter={56}
            placeholderType="upload"
            avatarUrlOverride={picture ? getFileUri(picture) : picture}
          />
          <View style={[styles.badge, { backgroundColor: colors.surface }, elevation(1)]}>
            <WrapperIcon name="edit" size={12} color={colors.onSurface} />
          </View>
        </Touchable>
        <ChatName
          name={name}
          placeholder={discussion ? t('Choose a chat name') : t('Choose a chat name (optional)')}
          memberNames={memberNames}
          onChange={onChangeName}
        />
      </View>
      <DiscussionAvatarDialog
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        onImageSelected={onChangePicture}
        discussion={discussion}
        picture={picture}
      />
    </View>
  )
}

interface ChatNameProps {
  name: string
  placeholder: string
  memberNames: readonly string[]
  onChange: (name: string) => void
}

/** A field that shows what the chat will be called until it is pressed. */
function ChatName({ name, placeholder, memberNames, onChange }: ChatNameProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [isFocused, focusHandlers] = useFieldFocus({})
  const field = useRef<TextInput>(null)
  return (
    <View style={styles.name}>
      <View>
        <TextInput
          ref={field}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.quiet}
          selectionColor={colors.primary}
          value={name}
          maxLength={longestChatName}
          onChangeText={onChange}
          {...focusHandlers}
          blurOnSubmit={!hasOwnKeyboard()}
          style={[styles.field, { color: colors.onSurface }]}
        />
        {!isFocused && (
          <View
            aria-hidden
            pointerEvents="none"
            style={[styles.cover, { backgroundColor: colors.surface }]}
          >
            <Text numberOfLines={1} style={typography.subtitle1}>
              {name.trim() ? name : joinNames(memberNames)}
            </Text>
          </View>
        )}
      </View>
      <Text
        aria-hidden
        onPress={() => field.current?.focus()}
        style={[typography.caption, styles.hint, { color: colors.quiet }]}
      >
        {t('Tap to edit chat name')}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 72,
    paddingStart: space.part,
    paddingEnd: space.edge,
  },
  picture: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    end: 6,
    bottom: 6,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { flex: 1, minWidth: 0, justifyContent: 'center', paddingStart: space.part },
  field: {
    minHeight: 44,
    paddingTop: space.part,
    paddingBottom: 0,
    paddingHorizontal: 0,
    fontSize: 16,
    fontWeight: '600',
  },
  hint: { paddingBottom: space.part },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center', paddingTop: space.part },
})
