import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { SwitchSection } from '../../../ui/documents/details/SwitchRow'
import type { SectionProps } from './sectionProps'

/** Whether the user sees who has made each branch. Everybody has their own. */
export function PaperShowCreators({ paper }: Pick<SectionProps, 'paper'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  const isShown = useEntityValue(
    user,
    'change:paperSettings2',
    () => user?.getPaperSettings2(paper.id)?.showCreatorAvatars === true,
  )
  return (
    <SwitchSection
      icon="users"
      label={t('Show Creators')}
      isOn={isShown}
      onChange={(value) => user?.setShowCreatorAvatars(entityManager, paper.id, value)}
    />
  )
}
