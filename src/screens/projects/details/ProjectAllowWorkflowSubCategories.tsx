/*
 * Shows a board's setting for sub-categories as a switch and writes the opposite value when it is
 * pressed. The state is read from the project, so a refused press leaves the switch as it was.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { SwitchSection } from '../../../ui/documents/details/SwitchRow'
import { hasBoardRight, mayEditBoard } from '../../../ui/rights/boardRights'
import type { SectionProps } from './sectionProps'

const RIGHT = 'update/allowWorkflowSubCategories'

/** Whether categories may stand inside of others in the workflow. */
export function ProjectAllowWorkflowSubCategories({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  // A value that was never set counts as off, so the first press writes true.
  const isAllowed = project.get('allowWorkflowSubCategories') === true
  const toggle = () => {
    // The right is asked for at the press too, since disabled only reflects the last render.
    if (!mayEditBoard(project, RIGHT, { entityManager, navigation, t })) return
    project.updateProperty(entityManager, 'allowWorkflowSubCategories', !isAllowed)
    project.updateLocalLastUpdatedValues(entityManager)
  }
  return (
    <SwitchSection
      icon="view_workflow_font"
      label={t('Allow sub-categories in workflow')}
      isOn={isAllowed}
      onChange={toggle}
      disabled={!hasBoardRight(project, RIGHT)}
    />
  )
}
