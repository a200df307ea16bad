/*
 * Lets a template be switched between public and private and shows its link while it is public.
 * Both the switch and the link follow the project's visibility, so a refused press changes
 * neither.
 */
import { AppConfig } from '../../../basics/appConfig'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DetailsSection } from '../../../ui/documents/details/DetailsSection'
import { PublicLink } from '../../../ui/documents/details/PublicLink'
import { SwitchRow } from '../../../ui/documents/details/SwitchRow'
import { hasBoardRight, mayEditBoard } from '../../../ui/rights/boardRights'
import type { SectionProps } from './sectionProps'

/** Opens a template to everybody who has its link. */
export function ProjectTemplateShare({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const share = (isPublic: boolean) => {
    const isOwner = project.get('ownerUserId') === entityManager.user?.id
    // The owner may share without the explicit right, but not once the template is archived;
    // anybody else depends on the right alone.
    const hasPermission =
      (isOwner && !project.isArchived()) || hasBoardRight(project, 'update/visibility')
    const surroundings = { entityManager, navigation, t }
    // The result above is passed along because a check of the right alone would miss the owner.
    if (!mayEditBoard(project, 'update/visibility', surroundings, { hasPermission })) return
    project.setVisibility(entityManager, isPublic ? 'PUBLIC' : 'PRIVATE')
  }
  // The link is built from the project's id, so a template with the id board gets one that ends in
  // projects/board.
  return (
    <DetailsSection icon="share">
      <SwitchRow label={t('Enable public sharing')} isOn={project.isPublic()} onChange={share} />
      {project.isPublic() && (
        <PublicLink
          link={`${AppConfig.services.share.url}/projects/${project.id}`}
          text={t(
            'Share this link with colleagues or friends to allow them to gain instant access to this template.',
          )}
        />
      )}
    </DetailsSection>
  )
}
