import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { named, Trans } from '../../../i18n/Trans'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { clipText } from '../../../text/clipText'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { LockedNotice } from '../../../ui/documents/LockedNotice'
import { mayOnlyRead } from '../../../ui/rights/documentRights'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from './sectionProps'

type TaskReadOnlyProps = Pick<SectionProps, 'project' | 'themeStyle'>

/** Says why nothing about a task can be changed. */
export const TaskReadOnly = memo(({ project, themeStyle }: TaskReadOnlyProps) => {
  const entityManager = useEntityManager()
  useForceRender(project, 'change:archived change:members change:name')
  if (!project) return null
  const isArchived = project.isArchived()
  if (!isArchived && !mayOnlyRead(project, entityManager)) return null
  return (
    <LockedNotice themeStyle={themeStyle}>
      {isArchived ? <OfArchivedBoard project={project} /> : <OfReader project={project} />}
    </LockedNotice>
  )
})

const getName = (project: ProjectModel) => clipText(project.get('name'), 80)

const OfArchivedBoard = ({ project }: { project: ProjectModel }) => (
  <Trans>
    <Text>This task is </Text>
    <Text style={styles.bold}>Read-Only</Text>
    <Text> because the </Text>
    <Text style={styles.bold}>{named({ projectName: getName(project) })}</Text>
    <Text> Task Board is archived.</Text>
  </Trans>
)

const OfReader = ({ project }: { project: ProjectModel }) => (
  <Trans>
    <Text>This task is </Text>
    <Text style={styles.bold}>Read-Only</Text>
    <Text> due to your permissions level on the </Text>
    <Text style={styles.bold}>{named({ projectName: getName(project) })}</Text>
    <Text> Task Board.</Text>
  </Trans>
)

const styles = StyleSheet.create({ bold: { fontWeight: 'bold' } })
