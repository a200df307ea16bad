import { useTranslation } from '../../../i18n/useTranslation'
import { ProjectModel } from '../../../models/boards/ProjectModel'
import { hasBoardRight, mayEditBoard } from '../../../ui/base/boardRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DetailsRow } from './DetailsRow'
import { DetailsSection, type SectionProps } from './DetailsSection'
import { SettingPicker } from './SettingPicker'

const {
  DefaultPermissionGroupDeleteEntities: DeleteEntities,
  DefaultPermissionGroupAddMembers: AddMembers,
} = ProjectModel

/** What the members of the "Default" group may do beyond the tasks themselves. */
export function ProjectPermissions({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const bind = (
    name: 'defaultPermissionGroupDeleteEntities' | 'defaultPermissionGroupAddMembers',
  ) => ({
    selectedValue: project.get(name) as string,
    enabled: hasBoardRight(project, `update/${name}`),
    onValueChange: (value: string) => {
      if (!mayEditBoard(project, `update/${name}`, { entityManager, navigation, t })) return
      project.updateProperty(entityManager, name, value)
    },
  })
  return (
    <DetailsSection icon="private">
      <DetailsRow label={t('Permissions')} isHeading />
      <SettingPicker
        label={t('Who can delete any tasks and categories?')}
        items={Object.values(DeleteEntities).map((value) => ({
          value,
          label: ProjectModel.GetDefaultPermissionGroupDeleteEntityLabel(value, t),
        }))}
        {...bind('defaultPermissionGroupDeleteEntities')}
      />
      <SettingPicker
        label={t('Who can invite others to the Task Board?')}
        items={Object.values(AddMembers).map((value) => ({
          value,
          label: ProjectModel.GetDefaultPermissionGroupAddMemberLabel(value, t),
        }))}
        {...bind('defaultPermissionGroupAddMembers')}
      />
    </DetailsSection>
  )
}
