import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { SwitchSection } from '../../../ui/documents/details/SwitchRow'
import type { SectionProps } from './sectionProps'

/** Whether members vote on branches. */
export function PaperVoting({ paper }: Pick<SectionProps, 'paper'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <SwitchSection
      icon="like"
      label={t('Voting')}
      isOn={paper.isVotingEnabled()}
      onChange={(voting) => paper.setVotingEnabled(entityManager, voting)}
    />
  )
}
