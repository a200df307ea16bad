/*
 * Puts together the settings page of a task board or a template from sections that each write
 * their own change. The screen follows the project by its id and hands it to Sections, which picks
 * the sections by the kind of board. Most sections only give a general document component the
 * words and the rights that fit a board, while the switch for sub-categories checks and writes by
 * itself.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import type { ScreenProps } from '../../../shell/navigation/screenProps'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DocumentArchive } from '../../../ui/documents/details/DocumentArchive'
import { DocumentMembers } from '../../../ui/documents/details/DocumentMembers'
import { DocumentName } from '../../../ui/documents/details/DocumentName'
import { DocumentPermissions } from '../../../ui/documents/details/DocumentPermissions'
import { SwitchSection } from '../../../ui/documents/details/SwitchRow'
import { useOpenDocument } from '../../../ui/documents/details/useOpenDocument'
import { Divider } from '../../../ui/kit/Divider'
import { ScreenPage } from '../../../ui/page/ScreenPage'
import { ProjectMembersModal } from '../../../ui/people/ProjectMembersModal'
import { hasBoardRight, mayEditBoard } from '../../../ui/rights/boardRights'
import { Loader } from '../../../ui/widgets/Loader'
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
  // An id that isn't held leaves the loader standing, while an inbox, or a board that disappears
  // when open, leads home.
  const project = useOpenDocument({ type: 'PROJECT', id: projectId, navigation })
  // False as well while there is no project, so the title then reads as that of a task board.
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

/**
 * Splits isTemplate off, so that section holds just the project and the navigation and can be
 * spread into each section as it is.
 */
function Sections({ isTemplate, ...section }: SectionProps & { isTemplate: boolean }) {
  const { project } = section
  // A template has no members, permissions, archive or theme here, but ends with the sharing of
  // its link. The divider under the archive section depends on the right to archive; without that
  // right one line fewer stands between permissions and theme.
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

/**
 * Supplies the label and the refusal for the name. The label also serves for finding the field, as
 * the tests do.
 */
function ProjectName({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentName
      document={project}
      navigation={navigation}
      label={t('Task Board name')}
      refusal={t("You don't have permission to edit this Task Board's name.")}
    />
  )
}

function ProjectMembers({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  // A board with a parentBoardId gets no button for adding members. The dialog is drawn here
  // because it needs the project, while DocumentMembers supplies its other props.
  return (
    <DocumentMembers
      document={project}
      navigation={navigation}
      card={{ cardType: 'PROJECT', project }}
      hasAddButton={!project.get('parentBoardId')}
      groupRefusal={t(
        "You don't have permission to change this Task Board member's permission level.",
      )}
      removal={{
        refusal: { message: t("You don't have permission to remove this Task Board member.") },
        leaving: {
          title: t('Leave Task Board?'),
          message: t('Are you sure you want to leave the Task Board?'),
        },
        // The name goes in as a parameter, so the translated sentence can place it where it likes.
        // Bob gives the question whether to remove 'Bob' from the Task Board.
        askAbout: (name) =>
          t("Are you sure you want to remove '{{name}}' from the Task Board?", { name }),
      }}
      renderDialog={(dialog) => <ProjectMembersModal project={project} {...dialog} />}
    />
  )
}

/**
 * Both labels are phrased as questions because each stands above a choice of who may do something.
 */
function ProjectPermissions({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  return (
    <DocumentPermissions
      document={project}
      navigation={navigation}
      deletingLabel={t('Who can delete any tasks and categories?')}
      invitingLabel={t('Who can invite others to the Task Board?')}
    />
  )
}

function ProjectArchive({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  // The flag given to ask is the state wanted: turning the switch on passes true and asks about
  // archiving, turning it off passes false and asks about unarchiving.
  return (
    <DocumentArchive
      document={project}
      navigation={navigation}
      label={t('Archive Task Board')}
      showsAsked
      ask={(archived, projectName) =>
        archived
          ? {
              title: t('Archive Task Board?'),
              message: t("Are you sure you want to archive '{{projectName}}'?", { projectName }),
            }
          : {
              title: t('Unarchive Task Board?'),
              message: t("Are you sure you want to unarchive '{{projectName}}'?", { projectName }),
            }
      }
    />
  )
}

/** Whether categories may stand inside of others in the workflow. */
function ProjectAllowWorkflowSubCategories({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const right = 'update/allowWorkflowSubCategories'
  // Only a stored true counts as on; a board without the property shows the switch off.
  const isAllowed = project.get('allowWorkflowSubCategories') === true
  const toggle = () => {
    // Checked again at the press with the same right that disables the switch, because that right
    // may have changed since the last render. A refusal ends here, before anything is written.
    if (!mayEditBoard(project, right, { entityManager, navigation, t })) return
    // Writes the opposite of the value at the last render, which is the one the user saw when
    // pressing.
    project.updateProperty(entityManager, 'allowWorkflowSubCategories', !isAllowed)
  }
  return (
    <SwitchSection
      icon="view_workflow_font"
      label={t('Allow sub-categories in workflow')}
      isOn={isAllowed}
      onChange={toggle}
      disabled={!hasBoardRight(project, right)}
    />
  )
}
