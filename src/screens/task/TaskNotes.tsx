import { PatchBuilder } from '../../entities/PatchBuilder'
import { useTranslation } from '../../i18n/useTranslation'
import { HtmlNotesKeys } from '../../models/HtmlNotesKeys'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskAttributes } from '../../models/tasks/taskAttributes'
import { markBoardUpdated } from '../../models/tasks/taskBoard'
import { hasTaskRight, mayEditTask } from '../../ui/base/taskRights'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { Navigation } from '../../ui/kit/navigation'
import { HtmlEditor } from '../../ui/notes/HtmlEditor'

export interface TaskNotesProps {
  /** Whoever draws this follows it. */
  task: TaskModel
  navigation: Pick<Navigation, 'navigate'>
}

const { htmlNotesKey, userIdEditingHtmlNotesKey } = HtmlNotesKeys

/** Connects a task to the editor: its notes, who has them open, and who may change them. */
export function TaskNotes({ task, navigation }: TaskNotesProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const mayEdit = () => hasTaskRight(task, 'update/notes', entityManager)

  const write = (build: (patches: PatchBuilder<TaskAttributes>) => void) => {
    // It may have been deleted while the editor was open.
    if (entityManager.getCollection('TASK').get(task.id) !== task) return
    const patches = new PatchBuilder<TaskAttributes>()
    build(patches)
    entityManager.updateEntity({ entity: task, patches: patches.getPatches() })
    markBoardUpdated(task, entityManager)
  }
  const setEditing = (editing: boolean) => {
    if (!mayEdit()) return
    const userId = editing ? (entityManager.user?.id ?? null) : null
    write((patches) => patches.update(userIdEditingHtmlNotesKey, userId))
  }
  const save = (html: string) => {
    // The right may have gone meanwhile.
    if (!mayEditTask(task, 'update/notes', { entityManager, navigation, t })) return
    write((patches) => patches.update(htmlNotesKey, html.trim()))
  }
  return (
    <HtmlEditor
      placeholder={t('Add notes here')}
      html={task.getHtmlNotes()}
      userIdEditing={task.getUserIdEditingHtmlNotes()}
      disabled={!mayEdit()}
      imageUploadURL={entityManager.service.api().getAPIRoute('/public/froala-upload')}
      getImageUploadParams={() => ({
        authToken: entityManager.getAuthToken() ?? '',
        entityType: 'TASK',
        entityId: task.id,
      })}
      onSave={save}
      onEditModeStateChanged={setEditing}
    />
  )
}
