import { getEntityRoute } from '../../../app/routes/entityRoutes'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { Page } from '../../../ui/page/Page'
import { ProjectFeedScreen } from './ProjectFeedScreen'

/** A task board that has no other view yet. */
export function HistoryOnly({ navigation, params: { projectId } }: ScreenProps<'Project'>) {
  const { t } = useTranslation()
  const project = useEntityManager().getCollection('PROJECT').get(projectId)
  const name = useEntityValue(project, 'change:name', () => project?.get('name'))
  const details = {
    key: 'details',
    label: project?.isTypeTemplate() ? t('Template details') : t('Task Board details'),
    show: 'never',
    onPress: () => navigation.navigate(getEntityRoute('ProjectDetails', projectId)),
  } as const
  return (
    <Page
      title={name ?? ''}
      width="window"
      bar={{ leftAction: 'BACK', rightActions: ['CHAT', 'NOTIFICATIONS', details] }}
    >
      <ProjectFeedScreen projectId={projectId} navigation={navigation} />
    </Page>
  )
}
