import { memo, useState } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { changeTask } from '../../../models/tasks/taskBoard'
import { offerText } from '../../../models/words/offerText'
import { toOneLine } from '../../../text/toOneLine'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { beginAtEnd } from '../../../ui/fields/beginAtEnd'
import { useFocusOfKeys } from '../../../ui/fields/useFocusOfKeys'
import { useBackButton } from '../../../ui/kit/screen/useBackButton'
import { Touchable } from '../../../ui/kit/Touchable'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import { Text } from '../../../ui/widgets/Text'
import { useKeptChange } from '../../../ui/words/useKeptText'
import type { SectionProps } from './sectionProps'
import { TaskSection } from './TaskSection'

/** The name of a task, which a press lets the user change. */
export const TaskName = memo((section: SectionProps) => {
  const { task, themeStyle } = section
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const name = useTaskValue(task, 'name') ?? ''
  const right = useTaskRight(section, 'update/name')
  const [isEditing, setIsEditing] = useState(false)
  // Until something is typed, the field follows what others call the task.
  const [typed, setTyped] = useKeptChange(`name:${task.id}`, toOneLine(name))
  const { button, keepFocus } = useFocusOfKeys(isEditing)

  const end = () => {
    keepFocus()
    setTyped(null)
    setIsEditing(false)
  }
  const save = () => {
    const newName = typed && toOneLine(typed).trim()
    const isAllowed = right.ask()
    end()
    if (!newName || newName === task.get('name')) return
    if (!isAllowed) {
      offerText(newName)
      return
    }
    changeTask(task, new PatchBuilder<TaskAttributes>().update('name', newName), entityManager)
  }
  useBackButton(isEditing, end)

  if (!isEditing) {
    const text = (
      <Text
        numberOfLines={right.isGranted ? 2 : undefined}
        style={[typography.subtitle1, { color: colors.onSurface }]}
      >
        {name}
      </Text>
    )
    return (
      <TaskSection icon="edit">
        {right.isGranted ? (
          <Touchable ref={button} onPress={() => setIsEditing(true)} style={styles.name}>
            {text}
          </Touchable>
        ) : (
          <View style={styles.name}>{text}</View>
        )}
      </TaskSection>
    )
  }
  return (
    <TaskSection
      icon={
        <CircleIconButton
          label={t('Cancel')}
          iconName="cancel"
          iconColor={colors.quiet}
          onPress={end}
        />
      }
    >
      <TextInput
        ref={beginAtEnd}
        autoFocus
        value={typed ?? toOneLine(name)}
        onChangeText={setTyped}
        onSubmitEditing={save}
        // It grows with a long name, but Return saves.
        multiline
        numberOfLines={1}
        submitBehavior="submit"
        // Browsers don't know the line above.
        blurOnSubmit
        returnKeyType="done"
        aria-label={t('Task name')}
        selectionColor={getStyleColors(themeStyle).group.uiFill}
        style={[
          typography.subtitle1,
          styles.name,
          styles.field,
          { color: colors.onSurface, backgroundColor: colors.tint },
        ]}
      />
      <CircleIconButton
        label={t('Save')}
        iconName="ok"
        iconColor={colors.primaryVariant}
        onPress={save}
      />
    </TaskSection>
  )
})

const styles = StyleSheet.create({
  name: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    padding: space.part,
    // The name begins where all else does.
    marginStart: -space.part,
    borderRadius: radius.field,
  },
  field: { textAlignVertical: 'center', ...{ fieldSizing: 'content' } },
})
