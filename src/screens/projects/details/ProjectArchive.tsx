import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { showAlert } from '../../../platform/alerts'
import { clipText } from '../../../text/clipText'
import { mayEditBoard } from '../../../ui/base/boardRights'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Switch } from '../../../ui/kit/Switch'
import { DetailsRow } from './DetailsRow'
import { DetailsSection, type SectionProps } from './DetailsSection'

const MAX_NAME_LENGTH = 160

/** Puts the board away, or takes it out again. */
export function ProjectArchive({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  // What the user is being asked about. Without a question, the switch shows the board's own state.
  const [asked, setAsked] = useState<boolean | null>(null)
  const isArchived = asked ?? project.isArchived()

  const isAllowed = () => mayEditBoard(project, 'update/archived', { entityManager, navigation, t })
  const change = (archived: boolean) => {
    if (asked !== null || !isAllowed()) return
    setAsked(archived)
    const projectName = clipText(project.get('name'), MAX_NAME_LENGTH)
    const cancel = () => setAsked(null)
    const confirm = () => {
      if (project.isArchived() !== archived && isAllowed()) {
        project.updateArchived(entityManager, archived)
      }
      setAsked(null)
    }
    showAlert({
      title: archived ? t('Archive Task Board?') : t('Unarchive Task Board?'),
      message: archived
        ? t("Are you sure you want to archive '{{projectName}}'?", { projectName })
        : t("Are you sure you want to unarchive '{{projectName}}'?", { projectName }),
      buttons: [
        { text: t('Cancel'), style: 'cancel', onPress: cancel },
        { text: t('Yes'), onPress: confirm },
      ],
      dismissable: true,
      onDismiss: cancel,
    })
  }
  const label = t('Archive Task Board')
  return (
    <DetailsSection icon="inbox">
      <DetailsRow label={label}>
        <Switch label={label} isOn={isArchived} onChange={change} />
      </DetailsRow>
    </DetailsSection>
  )
}
