import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getEntityRoute } from '../../../app/routes/entityRoutes'
import type { Translate } from '../../../i18n/lookup'
import { useTranslation } from '../../../i18n/useTranslation'
import { getUserSetting, updateUserSetting } from '../../../models/people/userSettings'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { NewDocumentPage } from '../../../ui/documents/newDocument/NewDocumentPage'
import { NewMembers } from '../../../ui/documents/newDocument/NewMembers'
import { NOBODY, toInvites } from '../../../ui/documents/newDocument/newPeople'
import {
  type DocumentSource,
  useDocumentSource,
} from '../../../ui/documents/newDocument/useDocumentSource'
import { useNewDocument } from '../../../ui/documents/newDocument/useNewDocument'
import { FormRow } from '../../../ui/fields/FormRow'
import { Checkbox } from '../../../ui/kit/Checkbox'
import { Divider } from '../../../ui/kit/Divider'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { type NamedEntity, NamedEntityPicker } from '../../../ui/taskForm/NamedEntityPicker'
import { createProject } from './createProject'

/** Makes a task board or a template. Other parameters begin another form. */
export function NewProjectScreen(screen: ScreenProps<'NewProject'>) {
  const { projectType, fromProjectId } = screen.params
  return <NewProjectForm key={`${projectType} ${fromProjectId}`} {...screen} />
}

function NewProjectForm({ navigation, params }: ScreenProps<'NewProject'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const isTemplate = params.projectType === 'TEMPLATE'
  const form = useNewDocument(navigation, `PROJECT:${params.fromProjectId ?? params.projectType}`)
  const [people, setPeople] = useState(NOBODY)
  const { source, setSourceId } = useDocumentSource('PROJECT', params.fromProjectId)
  const [includeCompletedTasks, setIncludeCompletedTasks] = useState(false)
  const templates = useTemplates(source)

  const create = () =>
    form.create((name) => {
      const project = createProject(
        {
          name,
          type: isTemplate ? 'TEMPLATE' : 'NORMAL',
          members: toInvites(people, entityManager),
          source,
          includeCompletedTasks,
        },
        entityManager,
      )
      return getEntityRoute('Project', project.id)
    })
  return (
    <NewDocumentPage
      title={getTitle(t, isTemplate, source?.name)}
      nameLabel={isTemplate ? t('Template name') : t('Task Board name')}
      form={form}
      onPressCreate={create}
    >
      {!isTemplate && (
        <>
          <NewMembers kind="PROJECT" people={people} onChange={setPeople} />
          <Divider />
          <FormRow icon="template">
            <View style={styles.row}>
              <Text style={typography.body1}>{t('Template')}</Text>
              <View style={styles.picker}>
                <NamedEntityPicker
                  label={t('Template')}
                  noneLabel={t('No template')}
                  entities={templates}
                  value={source?.id ?? null}
                  onChangeValue={(id) => setSourceId(id ?? '')}
                />
              </View>
            </View>
          </FormRow>
        </>
      )}
      {source && !isTemplate && <AssignToMe />}
      {source && isTemplate && (
        <FormRow icon="task_status_completed">
          <Checkbox
            label={t('Include completed tasks')}
            isChecked={includeCompletedTasks}
            onChange={setIncludeCompletedTasks}
          />
        </FormRow>
      )}
    </NewDocumentPage>
  )
}

function getTitle(t: Translate, isTemplate: boolean, fromProjectName: string | undefined): string {
  if (fromProjectName === undefined) return isTemplate ? t('New Template') : t('New Task Board')
  return isTemplate
    ? t('New Template from {{fromProjectName}}', { fromProjectName })
    : t('New Task Board from {{fromProjectName}}', { fromProjectName })
}

/** The templates that are offered, and what the form has begun with. */
function useTemplates(source: DocumentSource | undefined) {
  const entityManager = useEntityManager()
  const projects = entityManager.getCollection('PROJECT')
  useForceRender(projects, 'add remove change')
  const templates: readonly NamedEntity[] = projects.getTemplateProjects(entityManager).models
  const isOffered = !source || templates.some(({ id }) => id === source.id)
  return isOffered ? templates : [{ id: source.id, get: () => source.name }, ...templates]
}

/** A setting of the user's, which the server goes by when it fills a board. */
function AssignToMe() {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  useForceRender(user, 'change:settings')
  const setting = 'importTemplateIntoProjectAssignUserToTasks'
  return (
    <FormRow>
      <Checkbox
        label={t('Assign all tasks to me')}
        isChecked={getUserSetting(user, setting)}
        onChange={(isOn) => updateUserSetting(setting, isOn, entityManager)}
      />
    </FormRow>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.edge },
  picker: { flex: 1 },
})
