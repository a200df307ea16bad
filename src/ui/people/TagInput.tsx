import { type Ref, useState } from 'react'
import { Platform, StyleSheet, Text, type TextInput, type TextInputProps, View } from 'react-native'
import type { Translate } from '../../i18n/lookup'
import { useTranslation } from '../../i18n/useTranslation'
import { ChipInput } from '../kit/ChipInput'
import { useSpokenError } from '../kit/messages/useSpokenError'
import { getPressTime } from '../kit/press/skipDoublePress'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useFieldNote } from '../kit/useFieldNote'
import { useTheme } from '../kit/useTheme'
import {
  getRefusedTag,
  pressBackspace,
  removeTag,
  selectTag,
  submitText,
  type TagField,
  typeTag,
} from './tagField'
import type { RefusedTag, TagRules, TagType } from './tagText'

interface TagInputProps {
  rules: TagRules
  field: TagField
  /** Several changes may come before the next drawing, so each builds on the one before it. */
  onUpdate: (change: (field: TagField) => TagField) => void
  placeholder?: string
  ref?: Ref<TextInput>
}

/** Turns what is typed into tags. A pressed tag offers to be removed. */
export function TagInput({ rules, field, onUpdate, placeholder, ref }: TagInputProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const select = useSelection((tag) => onUpdate((now) => selectTag(now, tag)))
  const refused = getRefusedTag(field, rules)
  const error = refused && describe(refused, rules.type, t)
  useSpokenError(error)
  const note = useFieldNote(error)
  return (
    <View style={styles.area}>
      <ChipInput
        ref={ref}
        label={rules.type === 'EMAIL' ? t('Email Address') : t('Tags')}
        isInvalid={error !== null}
        {...note.field}
        chips={field.tags.map((tag) => {
          const isSelected = tag === field.selectedTag
          const remove = () => onUpdate((now) => removeTag(now, tag))
          return {
            key: tag,
            label: tag,
            isSelected,
            onPress: () => select(tag),
            onRemove: isSelected ? remove : undefined,
          }
        })}
        {...keyboards[rules.type]}
        placeholder={field.tags.length > 0 ? undefined : (placeholder ?? t('Add a tag'))}
        value={field.text}
        onChangeText={(text) => onUpdate((now) => typeTag(now, text, rules))}
        onKeyPress={({ nativeEvent }) => {
          if (nativeEvent.key === 'Backspace') onUpdate(pressBackspace)
        }}
        onSubmitEditing={() => onUpdate((now) => submitText(now, rules))}
      />
      {error && (
        <Text
          id={note.id}
          role="alert"
          style={[typography.body2, styles.error, { color: colors.problem }]}
        >
          {error}
        </Text>
      )}
    </View>
  )
}

function describe({ problem, value }: RefusedTag, type: TagType, t: Translate): string {
  if (type === 'TAG') return t('Tag is already added.')
  const text =
    problem === 'EMAIL'
      ? t("'{value}' is not an email address.")
      : t("Email address '{value}' is already added.")
  return text.replace('{value}', () => value)
}

const shared = {
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'off',
  returnKeyType: 'done',
  blurOnSubmit: false,
} satisfies TextInputProps

/**
 * A browser's own field for addresses hides the spaces around them, and with them the sign that one is
 * complete. In capitals the mode only chooses the keyboard.
 */
const addressKeyboard = (
  Platform.OS === 'web' ? { inputMode: 'EMAIL' } : { keyboardType: 'email-address' }
) as TextInputProps

const keyboards: Record<TagType, TextInputProps> = {
  EMAIL: { ...shared, ...addressKeyboard },
  TAG: shared,
}

const AGAIN = 500

/** The second half of a double press doesn't take the first one back. */
function useSelection(select: (tag: string) => void): (tag: string) => void {
  const [last] = useState({ tag: '', at: 0 })
  return (tag) => {
    const now = getPressTime()
    if (tag === last.tag && now - last.at < AGAIN) return
    Object.assign(last, { tag, at: now })
    select(tag)
  }
}

const styles = StyleSheet.create({
  area: { gap: space.part },
  error: { fontWeight: '700', textAlign: 'center' },
})
