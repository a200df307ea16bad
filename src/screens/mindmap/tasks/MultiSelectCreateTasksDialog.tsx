import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { mayCreateTask } from '../../../ui/taskForm/mayCreateTask'
import { TaskChoiceRows, useTaskChoices } from './TaskChoiceRows'
import type { TaskChoices } from './taskChoices'

interface MultiSelectCreateTasksDialogProps {
  paper: PaperModel
  /** What the tasks are made of. */
  type: 'category' | 'selection'
  isVisible: boolean
  /** Without choices the user has changed their mind. */
  onClose: (choices?: TaskChoices) => void
}

/** Asks once what all tasks get that are made of several branches. */
export function MultiSelectCreateTasksDialog({
  isVisible,
  onClose,
  ...props
}: MultiSelectCreateTasksDialogProps) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={() => onClose()} title={t('Create Tasks')}>
      <Form onClose={onClose} {...props} />
    </Dialog>
  )
}

/** Each opening begins anew. */
function Form({ paper, type, onClose }: Omit<MultiSelectCreateTasksDialogProps, 'isVisible'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const choosing = useTaskChoices(paper)
  const create = () => {
    const { choices } = choosing
    if (mayCreateTask(choices.projectId, t, entityManager)) onClose(choices)
  }
  return (
    <>
      <DialogContent style={styles.content}>
        <Text style={typography.body1}>
          {type === 'category'
            ? t('Add a task to every branch in this category.')
            : t('Add a task to every branch in the current selection.')}
        </Text>
        <TaskChoiceRows {...choosing} />
      </DialogContent>
      <DialogActions
        actions={[
          { id: 'cancel', label: t('CANCEL'), align: 'left', onPress: () => onClose() },
          { id: 'create', label: t('CREATE TASKS'), onPress: create },
        ]}
      />
    </>
  )
}

const styles = StyleSheet.create({ content: { gap: space.part } })
