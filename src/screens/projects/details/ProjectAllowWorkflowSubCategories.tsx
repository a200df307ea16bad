import { useTranslation } from '../../../i18n/useTranslation'
import { hasBoardRight, mayEditBoard } from '../../../ui/base/boardRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Switch } from '../../../ui/kit/Switch'
import { DetailsRow } from './DetailsRow'
import { DetailsSection, type SectionProps } from './DetailsSection'

const RIGHT = 'update/allowWorkflowSubCategories'

/** Whether categories may stand inside of others in the workflow. */
export function ProjectAllowWorkflowSubCategories({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const isAllowed = project.get('allowWorkflowSubCategories') === true
  const toggle = () => {
    if (!mayEditBoard(project, RIGHT, { entityManager, navigation, t })) return
    project.updateProperty(entityManager, 'allowWorkflowSubCategories', !isAllowed)
    project.updateLocalLastUpdatedValues(entityManager)
  }
  const label = t('Allow sub-categories in workflow')
  return (
    <DetailsSection icon="view_workflow_font">
      <DetailsRow label={label}>
        <Switch
          label={label}
          isOn={isAllowed}
          onChange={toggle}
          disabled={!hasBoardRight(project, RIGHT)}
        />
      </DetailsRow>
    </DetailsSection>
  )
}
