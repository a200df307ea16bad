import { useState } from 'react'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskModel } from '../../models/TaskModel'
import { useForceRender } from '../../ui/base/useForceRender'
import { ListItem } from '../../ui/kit/ListItem'
import { TextField } from '../../ui/kit/TextField'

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
  useForceRender(task, 'change:name')
  const name = task.get('name')

  if (draft === null) {
    return (
      <ListItem
        title={name}
        label={t('Rename {{name}}', { name })}
        onPress={() => setDraft(name)}
      />
    )
  }
  const finish = () => {
    rename(entityManager, task, draft)
    setDraft(null)
  }
  return (
    <TextField
      label={t('Task name')}
      autoFocus
      value={draft}
      onChangeText={setDraft}
      onBlur={finish}
      onSubmitEditing={finish}
      style={{ padding: 16 }}
    />
  )
}
