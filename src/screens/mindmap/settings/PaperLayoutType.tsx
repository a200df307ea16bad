import { useTranslation } from '../../../i18n/useTranslation'
import { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { SwitchSection } from '../../../ui/documents/details/SwitchRow'
import type { SectionProps } from './sectionProps'

const { PARTIAL, NONE } = PaperModel.LayoutTypes

/** Whether an organic map makes room for its branches by itself. */
export function PaperLayoutType({ paper }: Pick<SectionProps, 'paper'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <SwitchSection
      icon="autolayout"
      label={t('Layout')}
      isOn={paper.getLayoutType() === PARTIAL}
      onChange={(isOn) => paper.setLayoutType(entityManager, isOn ? PARTIAL : NONE)}
    />
  )
}
