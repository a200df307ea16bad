/*
 * Fits the general list of members to a task board: it names the card, words the refusals and
 * questions, and supplies the dialog.
 */
import { useTranslation } from '../../../i18n/useTranslation'
import { DocumentMembers } from '../../../ui/documents/details/DocumentMembers'
import { ProjectMembersModal } from '../../../ui/people/ProjectMembersModal'
import type { SectionProps } from './sectionProps'

export function ProjectMembers({ project, navigation }: SectionProps) {
  const { t } = useTranslation()
  // The add button is missing on a board that has a parentBoardId. Leaving and removing have
  // separate texts, since only the question about somebody else mentions a name.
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
        askAbout: (name) =>
          t("Are you sure you want to remove '{{name}}' from the Task Board?", { name }),
      }}
      renderDialog={(dialog) => <ProjectMembersModal project={project} {...dialog} />}
    />
  )
}
