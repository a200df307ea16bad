/*
 * Lets the user pick a theme for this board, kept in the user's own settings and not in the
 * project. The picker follows those settings, so a change made elsewhere shows here too.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { ProjectModel } from '../../../models/boards/ProjectModel'
import { UserModel } from '../../../models/people/UserModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { DetailsSection } from '../../../ui/documents/details/DetailsSection'
import { SettingPicker } from '../../../ui/documents/details/SettingPicker'
import type { SectionProps } from './sectionProps'

/**
 * ACCOUNT is taken out of the list because it stands first under the label Default, while the
 * others get their labels from UserModel.
 */
const { ACCOUNT, ...ownThemes } = ProjectModel.Themes

/** The colours that the user wants for this board. Others don't see them. */
export function ProjectTheme({ project }: Pick<SectionProps, 'project'>) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  // Without a stored theme, or without a user, the picker shows ACCOUNT.
  const theme = useEntityValue(
    user,
    'change:projectSettings2',
    () => user?.getProjectSettings2(project.id)?.theme ?? ACCOUNT,
  )
  const items = [
    { value: ACCOUNT as string, label: t('Default') },
    ...Object.values(ownThemes).map((value) => ({
      value,
      label: UserModel.GetThemeLabel(t, value),
    })),
  ]
  // Default is stored as null, which the fallback above reads as ACCOUNT again.
  return (
    <DetailsSection icon="ac_theme_40px" iconSize={26}>
      <SettingPicker
        label={t('Task Board Theme')}
        items={items}
        selectedValue={theme}
        onValueChange={(value) =>
          user?.setProjectTheme(entityManager, project.id, value === ACCOUNT ? null : value)
        }
      />
    </DetailsSection>
  )
}
