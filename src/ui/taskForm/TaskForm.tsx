import { type Dispatch, type SetStateAction, useRef, useState } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../base/useEntityManager'
import { CONTENT_START, FormRow } from '../fields/FormRow'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { FieldError } from '../modals/FieldError'
import { ModalBox } from '../modals/ModalBox'
import { NameField } from '../modals/NameField'
import { renderActions } from '../modals/renderActions'
import { useIsOpen } from '../modals/useIsOpen'
import { GroupPicker } from '../pickers/GroupPicker'
import { ProjectPicker } from '../pickers/ProjectPicker'
import { ThemeRegistry } from '../theme/ThemeRegistry'
import { Text } from '../widgets/Text'
import { mayCreateTask, proposeBoard } from './mayCreateTask'
import { TaskFormAssignees } from './TaskFormAssignees'
import { TaskFormDate } from './TaskFormDate'
import {
  changeBoard,
  changeDate,
  findErrors,
  getValues,
  type TaskFormErrors,
  type TaskFormState,
  type TaskModalValues,
  type TaskModalView,
  viewSettings,
} from './taskModalForm'

interface TaskFormProps {
  viewType: TaskModalView
  form: TaskFormState
  setForm: Dispatch<SetStateAction<TaskFormState>>
  saveSelectedProject?: boolean
  placedTask?: string
  onSaveChanges: (values: TaskModalValues) => void
  onClose: () => void
}

const NO_ERRORS: TaskFormErrors = {}

/** The contents of the dialog, from its opening to its end. */
export function TaskForm({
  viewType,
  form,
  setForm,
  saveSelectedProject = false,
  placedTask,
  onSaveChanges,
  onClose,
}: TaskFormProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [errors, setErrors] = useState(NO_ERRORS)
  const isOpen = useIsOpen()
  const nameField = useRef<TextInput>(null)
  const { title, action, isNewTask, hasCategory, hasAssignees, date, ...settings } =
    viewSettings[viewType]
  // Whoever lacks a board chooses one: others may have taken it away while the form was open.
  const hasBoard = settings.hasBoard || errors.projectId !== undefined
  // What comes out of an inbox is new to every board that it can go to.
  const isNewThere = isNewTask || viewType === 'MOVE_TASK_FROM_INBOX'
  const change = (changes: Partial<TaskFormState>) => setForm((now) => ({ ...now, ...changes }))
  const find = () => findErrors(form, viewType, entityManager)
  // What the user has put right since the last try is no longer said.
  const left = find()
  const tell = (field: keyof TaskFormErrors) => errors[field] && left[field] && t(left[field])

  const onChangeProjectId = (projectId: string | null) => {
    if (saveSelectedProject) proposeBoard(projectId, entityManager)
    setForm((now) => changeBoard(now, projectId, entityManager))
  }
  const save = () => {
    // The button acts some time after its press: the user may have left by then.
    if (!isOpen.current) return
    const found = find()
    setErrors(found)
    if (found.taskName) nameField.current?.focus()
    if (Object.keys(found).length > 0) return
    if (isNewThere && !mayCreateTask(form.projectId, t, entityManager)) return
    isOpen.current = false
    onSaveChanges(getValues(form, viewType, entityManager.user?.id ?? ''))
    onClose()
  }

  return (
    <ModalBox title={t(title)}>
      {placedTask && (
        <Text numberOfLines={2} style={styles.placedTask}>
          {placedTask}
        </Text>
      )}
      {isNewTask && (
        <NameField
          ref={nameField}
          label={t('Task name')}
          barId="task-modal"
          value={form.taskName}
          onChange={(taskName) => change({ taskName })}
          onSubmit={save}
          endsForm
          error={tell('taskName')}
        />
      )}
      {hasBoard && (
        <FormRow icon="sidebar_task_board">
          <ProjectPicker
            label={t('Task Board')}
            projectType={form.isTemplate ? 'TEMPLATE' : 'NORMAL'}
            selectedValue={form.projectId}
            noValueLabel={t(form.isTemplate ? 'Choose a template' : 'Choose a Task Board')}
            onChange={onChangeProjectId}
            hasParentModal
          />
        </FormRow>
      )}
      <FieldError indent={hasBoard ? CONTENT_START : 0}>{tell('projectId')}</FieldError>
      {hasCategory && form.projectId && (
        <FormRow icon={hasBoard ? undefined : 'column_view'}>
          <GroupPicker
            label={t('Category')}
            projectId={form.projectId}
            selectedValue={form.groupId}
            theme={ThemeRegistry.DEFAULT}
            onChange={(groupId) => change({ groupId })}
            hasParentModal
          />
        </FormRow>
      )}
      <FieldError indent={CONTENT_START}>{tell('groupId')}</FieldError>
      {hasAssignees && <TaskFormAssignees form={form} onChange={setForm} />}
      {date && !form.isTemplate && (
        <TaskFormDate
          name={date}
          value={form[date]}
          onChange={(view, picked) => setForm((now) => changeDate(now, date, view, picked))}
        />
      )}
      <View style={styles.actions}>
        {renderActions([
          { id: 'cancel', label: t('CANCEL'), onPress: onClose },
          { id: 'save', label: t(action), onPress: save },
        ])}
      </View>
    </ModalBox>
  )
}

const styles = StyleSheet.create({
  placedTask: { ...typography.body1, marginVertical: space.part },
  actions: { marginVertical: space.part },
})
