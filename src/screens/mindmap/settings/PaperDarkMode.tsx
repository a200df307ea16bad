import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { SwitchSection } from '../../../ui/documents/details/SwitchRow'
import { mayEditMap } from '../../../ui/rights/mapRights'
import type { SectionProps } from './sectionProps'

/** Whether the map is drawn on a dark ground. */
export function PaperDarkMode({ paper, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const change = (dark: boolean) => {
    if (!mayEditMap(paper, 'update/dark', { entityManager, navigation, t })) return
    if (dark !== paper.getDarkMode()) paper.setDarkMode(entityManager, dark)
  }
  return (
    <SwitchSection
      kitIcon="theme-light-dark"
      label={t('Dark Background')}
      isOn={paper.getDarkMode()}
      onChange={change}
    />
  )
}
