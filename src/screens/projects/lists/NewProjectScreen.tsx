import { useRef, useState } from 'react'
import { StyleSheet, Text, type TextInput, View } from 'react-native'
import { EventBus } from '../../../app/eventBus'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { Translate } from '../../../i18n/lookup'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { getUserSetting, updateUserSetting } from '../../../models/people/userSettings'
import { keyboard } from '../../../platform/keyboard'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { Button } from '../../../ui/kit/Button'
import { Checkbox } from '../../../ui/kit/Checkbox'
import { Divider } from '../../../ui/kit/Divider'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { Page } from '../../../ui/page/Page'
import { NamedEntityPicker } from '../../../ui/taskForm/NamedEntityPicker'
import { TaskFormRow } from '../../../ui/taskForm/TaskFormRow'
import { createProject } from './createProject'
import { NewProjectMembers } from './NewProjectMembers'
import { NewProjectNameField } from './NewProjectNameField'
import { NOBODY, toInvites } from './newProjectPeople'

/** Makes a task board or a template. Other parameters begin another form. */
export function NewProjectScreen(screen: ScreenProps<'NewProject'>) {
  const { projectType, fromProjectId } = screen.params
  return <NewProjectForm key={`${projectType} ${fromProjectId}`} {...screen} />
}

function NewProjectForm({ navigation, params }: ScreenProps<'NewProject'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const isTemplate = params.projectType === 'TEMPLATE'
  const [name, setName] = useState('')
  const [isNameMissing, setIsNameMissing] = useState(false)
  const [people, setPeople] = useState(NOBODY)
  const [sourceId, setSourceId] = useState(params.fromProjectId ?? null)
  const [includeCompletedTasks, setIncludeCompletedTasks] = useState(false)
  const nameField = useRef<TextInput>(null)
  const isCreated = useRef(false)
  const { source, templates } = useSources(sourceId)

  const create = () => {
    keyboard.dismiss()
    if (name.trim() === '') {
      setIsNameMissing(true)
      nameField.current?.focus()
      return
    }
    // The second half of a double press.
    if (isCreated.current) return
    isCreated.current = true
    const project = createProject(entityManager, {
      name: name.trim(),
      type: isTemplate ? 'TEMPLATE' : 'NORMAL',
      members: toInvites(entityManager, people),
      source,
      includeCompletedTasks,
    })
    navigation.replace(getEntityRoute('Project', project.id))
  }
  return (
    <Page
      title={getTitle(t, isTemplate, source?.get('name'))}
      bar={{ leftAction: 'BACK' }}
      foot={<Button kind="contained" label={t('Create')} onPress={create} />}
    >
      <View style={styles.form}>
        <NewProjectNameField
          ref={nameField}
          label={isTemplate ? t('Template name') : t('Task Board name')}
          value={name}
          onChange={(text) => {
            setName(text)
            setIsNameMissing(text === '')
          }}
          isMissing={isNameMissing}
        />
        <Divider />
        {!isTemplate && (
          <>
            <NewProjectMembers people={people} onChange={setPeople} />
            <Divider />
            <TaskFormRow icon="template">
              <View style={styles.row}>
                <Text style={typography.body1}>{t('Template')}</Text>
                <View style={styles.picker}>
                  <NamedEntityPicker
                    label={t('Template')}
                    noneLabel={t('No template')}
                    entities={templates}
                    value={source?.id ?? null}
                    onChangeValue={setSourceId}
                  />
                </View>
              </View>
            </TaskFormRow>
          </>
        )}
        {source && !isTemplate && <AssignToMe />}
        {source && isTemplate && (
          <TaskFormRow icon="task_status_completed">
            <Checkbox
              label={t('Include completed tasks')}
              isChecked={includeCompletedTasks}
              onChange={setIncludeCompletedTasks}
            />
          </TaskFormRow>
        )}
      </View>
    </Page>
  )
}

function getTitle(t: Translate, isTemplate: boolean, fromProjectName: string | undefined): string {
  if (fromProjectName === undefined) return isTemplate ? t('New Template') : t('New Task Board')
  return isTemplate
    ? t('New Template from {{fromProjectName}}', { fromProjectName })
    : t('New Task Board from {{fromProjectName}}', { fromProjectName })
}

/** What the new board is filled from, while that exists, and the templates that are offered for it. */
function useSources(sourceId: string | null) {
  const entityManager = useEntityManager()
  const projects = entityManager.getCollection('PROJECT')
  // A load of all data may bring another store, where the new board has to go.
  useForceRender(EventBus, 'em:user:set')
  useForceRender(projects, 'add remove change')
  const source = projects.get(sourceId)
  const templates: readonly ProjectModel[] = projects.getTemplateProjects(entityManager).models
  const isOffered = !source || templates.includes(source)
  return { source, templates: isOffered ? templates : [source, ...templates] }
}

/** A setting of the user's, which the server goes by when it fills a board. */
function AssignToMe() {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  useForceRender(user, 'change:settings')
  const setting = 'importTemplateIntoProjectAssignUserToTasks'
  return (
    <TaskFormRow>
      <Checkbox
        label={t('Assign all tasks to me')}
        isChecked={getUserSetting(user, setting)}
        onChange={(isOn) => updateUserSetting(entityManager, setting, isOn)}
      />
    </TaskFormRow>
  )
}

const styles = StyleSheet.create({
  form: { gap: space.part, paddingHorizontal: space.edge },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.edge },
  picker: { flex: 1 },
})
