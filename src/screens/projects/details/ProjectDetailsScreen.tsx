import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { Divider } from '../../../ui/kit/Divider'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { hasBoardRight } from '../../../ui/rights/boardRights'
import { Loader } from '../../../ui/widgets/Loader'
import { ProjectAllowWorkflowSubCategories } from './ProjectAllowWorkflowSubCategories'
import { ProjectArchive } from './ProjectArchive'
import { ProjectMembers } from './ProjectMembers'
import { ProjectName } from './ProjectName'
import { ProjectPermissions } from './ProjectPermissions'
import { ProjectReadOnly } from './ProjectReadOnly'
import { ProjectTemplateShare } from './ProjectTemplateShare'
import { ProjectTheme } from './ProjectTheme'
import type { SectionProps } from './sectionProps'

/** The settings of a task board or of a template. Each change counts, and is sent, at once. */
export function ProjectDetailsScreen({
  navigation,
  params: { projectId },
}: ScreenProps<'ProjectDetails'>) {
  const { t } = useTranslation()
  const project = useOpenDocument({ type: 'PROJECT', id: projectId, navigation })
  const isTemplate = project?.isTypeTemplate() === true
  return (
    <ScreenPage
      title={isTemplate ? t('Template details') : t('Task Board details')}
      bar={{ leftAction: 'BACK' }}
    >
      {project ? (
        <Sections project={project} navigation={navigation} isTemplate={isTemplate} />
      ) : (
        <Loader size="small" />
      )}
    </ScreenPage>
  )
}

function Sections({ isTemplate, ...section }: SectionProps & { isTemplate: boolean }) {
  const { project } = section
  return (
    <>
      <ProjectReadOnly project={project} />
      <ProjectName {...section} />
      <Divider />
      {!isTemplate && (
        <>
          <ProjectMembers {...section} />
          <Divider />
          <ProjectPermissions {...section} />
          <Divider />
          <ProjectArchive {...section} />
          {hasBoardRight(project, 'update/archived') && <Divider />}
          <ProjectTheme project={project} />
          <Divider />
        </>
      )}
      <ProjectAllowWorkflowSubCategories {...section} />
      {isTemplate && (
        <>
          <Divider />
          <ProjectTemplateShare {...section} />
        </>
      )}
    </>
  )
}
