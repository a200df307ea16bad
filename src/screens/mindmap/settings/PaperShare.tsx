import { AppConfig } from '../../../app/appConfig'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DetailsSection } from '../../../ui/documents/details/DetailsSection'
import { PublicLink } from '../../../ui/documents/details/PublicLink'
import { SwitchRow } from '../../../ui/documents/details/SwitchRow'
import { hasMapRight } from '../../../ui/rights/mapRights'
import type { SectionProps } from './sectionProps'

/** Whether the map is public, and where it then is. */
export function PaperShare({ paper }: Pick<SectionProps, 'paper'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <DetailsSection icon="share">
      <SwitchRow
        label={t('Enable public sharing')}
        isOn={paper.isPublic()}
        disabled={!hasMapRight(paper, 'update/visibility')}
        onChange={(isOn) => paper.setVisibility(entityManager, isOn ? 'PUBLIC' : 'PRIVATE')}
      />
      {paper.isPublic() && (
        <PublicLink
          link={`${AppConfig.services.share.url}/mindmaps/${paper.id}`}
          text={t(
            'Share this link with colleagues or friends to allow them to gain instant access to this map.',
          )}
        />
      )}
    </DetailsSection>
  )
}
