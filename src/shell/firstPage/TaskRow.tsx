import { useState } from 'react'
import { Pressable, StyleSheet, Text, TextInput } from 'react-native'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskModel } from '../../models/TaskModel'
import { colours, shared } from './styles'
import { useRedrawOn } from './useRedrawOn'

const NAME_EVENTS = ['change:name']

function rename(entityManager: EntityManager, task: TaskModel, name: string): void {
  const trimmed = name.trim()
  if (!trimmed || trimmed === task.get('name')) return
  const patches = entityManager.createPatchBuilder().update('name', trimmed).getPatches()
  entityManager.updateEntity({ entity: task, patches })
}

/** A task's name, which turns into a field when it is pressed. */
export function TaskRow({
  task,
  entityManager,
}: {
  task: TaskModel
  entityManager: EntityManager
}) {
  const { t } = useTranslation()
  const [draft, setDraft] = useState<string | null>(null)
  useRedrawOn(task, NAME_EVENTS)
  const name = task.get('name')

  if (draft === null) {
    return (
      <Pressable
        role="button"
        aria-label={t('Rename {{name}}', { name })}
        onPress={() => setDraft(name)}
        style={styles.row}
      >
        <Text style={styles.name}>{name}</Text>
      </Pressable>
    )
  }
  const finish = () => {
    rename(entityManager, task, draft)
    setDraft(null)
  }
  return (
    <TextInput
      aria-label={t('Task name')}
      autoFocus
      value={draft}
      onChangeText={setDraft}
      onBlur={finish}
      onSubmitEditing={finish}
      style={shared.input}
    />
  )
}

const styles = StyleSheet.create({
  row: { paddingVertical: 10, borderTopWidth: 1, borderTopColor: colours.line },
  name: { color: colours.text, fontSize: 16 },
})
