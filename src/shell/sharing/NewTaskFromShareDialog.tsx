import { useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import { EventBus } from '../../basics/eventBus'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import { createTask } from '../../models/tasks/createTask'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { showAlert } from '../../platform/alerts'
import type { ShareItem } from '../../platform/incomingShares'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { Dialog } from '../../ui/kit/Dialog'
import { DialogActions } from '../../ui/kit/DialogActions'
import { DialogContent } from '../../ui/kit/DialogContent'
import type { Navigation } from '../../ui/kit/screen/navigation'
import { TextField } from '../../ui/kit/TextField'
import { checkPermissions } from '../../ui/rights/checkPermissions'
import type { UploadFile } from '../../ui/upload/types'
import type { UploadManager } from '../../ui/upload/UploadManager'
import { joinShares } from './shareText'

interface NewTaskFromShareDialogProps {
  shareData: readonly ShareItem[]
  onClose: (isCreated?: boolean) => void
  getNavigation: () => Navigation | null
  uploadManager?: UploadManager
}

/** Asks for the name of the task that a share becomes, and makes it. */
export function NewTaskFromShareDialog({
  shareData,
  onClose,
  getNavigation,
  uploadManager,
}: NewTaskFromShareDialogProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [taskName, setTaskName] = useState('')
  const [isMissing, setIsMissing] = useState(false)
  const field = useRef<TextInput>(null)

  const onChangeTaskName = (text: string) => {
    setTaskName(text)
    if (text.trim()) setIsMissing(false)
  }
  const open = (task: TaskModel) => {
    getNavigation()?.navigate(getEntityRoute('Task', task.id))
  }
  const onPressAdd = () => {
    const name = taskName.trim()
    if (!name) {
      setTaskName('')
      setIsMissing(true)
      field.current?.focus()
      return
    }
    const inbox = entityManager.getCollection('PROJECT').findInbox()
    if (!inbox) {
      showAlert({
        title: t('Sorry'),
        message: t('Your inbox isn’t here yet. Please try again.'),
        buttons: [{ text: t('OK') }],
      })
      return
    }
    const task = createSharedTask(inbox, { name, data: shareData }, entityManager)
    const mayAttach = checkPermissions(
      {
        type: 'TASK_PERMISSION',
        permission: 'task/update/attachments/add',
        task,
        project: inbox,
        projectId: inbox.id,
      },
      { userId: entityManager.user?.id ?? '', getNavigation },
    )
    if (mayAttach && uploadManager) attachFiles(uploadManager, task, shareData)
    onClose(true)
    open(task)
    EventBus.trigger('rateBrisko:addedTasksToActionZone')
  }
  return (
    <Dialog isVisible label={t('Create a new task')} onClose={() => onClose()}>
      <DialogContent>
        <TextField
          ref={field}
          label={t('Task name')}
          autoFocus
          value={taskName}
          errorText={isMissing ? t('Please enter a task name') : null}
          onChangeText={onChangeTaskName}
          blurOnSubmit={false}
          onSubmitEditing={onPressAdd}
        />
      </DialogContent>
      <DialogActions
        actions={[
          { id: 'cancel', label: t('CANCEL'), onPress: () => onClose() },
          { id: 'add', label: t('ADD'), onPress: onPressAdd },
        ]}
      />
    </Dialog>
  )
}

/** The task lies in the user's inbox and among what they do now, last in each order. */
const createSharedTask = (
  inbox: ProjectModel,
  { name, data }: { name: string; data: readonly ShareItem[] },
  entityManager: EntityManager,
): TaskModel =>
  createTask({ taskName: name, projectId: inbox.id }, entityManager, {
    zone: 'NOW',
    isAlwaysMine: true,
    notes: joinShares(data),
  })

/** Sends the shared files after the task; they become its attachments together. */
function attachFiles(
  uploadManager: UploadManager,
  task: TaskModel,
  data: readonly ShareItem[],
): void {
  for (const item of data) {
    if (!item.name || !item.uri) continue
    const file: UploadFile = item
    uploadManager.queueEntityAttachmentUpload({ file, entityType: 'TASK', entityId: task.id })
  }
}
