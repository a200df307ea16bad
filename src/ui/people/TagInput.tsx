import { type Ref, useState } from 'react'
import { Platform, StyleSheet, Text, type TextInput, type TextInputProps, View } from 'react-native'
import type { Translate } from '../../i18n/lookup'
import { useTranslation } from '../../i18n/useTranslation'
import { useSteadyPress } from '../base/useSteadyPress'
import { ChipInput } from '../kit/ChipInput'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import {
  changeText,
  getRefusedTag,
  pressBackspace,
  removeTag,
  selectTag,
  submitText,
  type TagField,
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
  const press = useChipPress(field.tags)
  const refused = getRefusedTag(field, rules)
  return (
    <View style={styles.area}>
      <ChipInput
        ref={ref}
        label={rules.type === 'EMAIL' ? t('Email Address') : t('Tags')}
        isInvalid={refused !== null}
        chips={field.tags.map((tag) => {
          const isSelected = tag === field.selectedTag
          const remove = () => press(tag, 'remove', () => onUpdate((now) => removeTag(now, tag)))
          return {
            key: tag,
            label: tag,
            isSelected,
            onPress: () => press(tag, 'select', () => onUpdate((now) => selectTag(now, tag))),
            onRemove: isSelected ? remove : undefined,
          }
        })}
        {...keyboards[rules.type]}
        placeholder={field.tags.length > 0 ? undefined : (placeholder ?? t('Add a tag'))}
        value={field.text}
        onChangeText={(text) => onUpdate((now) => changeText(now, text, rules))}
        onKeyPress={({ nativeEvent }) => {
          if (nativeEvent.key === 'Backspace') onUpdate(pressBackspace)
        }}
        onSubmitEditing={() => onUpdate((now) => submitText(now, rules))}
      />
      {refused && (
        <Text role="alert" style={[typography.body2, styles.error, { color: colors.problem }]}>
          {describe(refused, rules.type, t)}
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
  // Phones know the one, browsers the other.
  submitBehavior: 'submit',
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

/** A double press counts once, and never for the tag that moves to where another one was removed. */
function useChipPress(tags: readonly string[]) {
  const runSteadily = useSteadyPress(tags)
  const [last] = useState({ key: '', at: 0 })
  return (tag: string, deed: 'select' | 'remove', run: () => void) => {
    const [key, now] = [`${deed} ${tag}`, performance.now()]
    const isRepeated = key === last.key && now - last.at < AGAIN
    if (isRepeated) return
    Object.assign(last, { key, at: now })
    runSteadily(tag, run)
  }
}

const styles = StyleSheet.create({
  area: { gap: space.part },
  error: { fontWeight: '700', textAlign: 'center' },
})
