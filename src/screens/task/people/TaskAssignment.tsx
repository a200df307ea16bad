import { memo } from 'react'
import { StyleSheet } from 'react-native'
import { Trans } from '../../../i18n/Trans'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { LinkRun } from '../../../ui/markup/LinkRun'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'
import { TaskAssignees } from './TaskAssignees'

interface TaskAssignmentProps extends SectionProps {
  /** Shows the board picker at the top of the tab. */
  onPressMoveThisTask: () => void
  /** Opens the dialog that adds people to the task's board. */
  onPressAddMembersToProject: () => void
}

/** Who has a task. One in the inbox has to go to a task board first. */
export const TaskAssignment = memo(({ onPressMoveThisTask, ...section }: TaskAssignmentProps) =>
  section.project?.isTypeInbox() ? (
    <MoveFirst onPress={onPressMoveThisTask} />
  ) : (
    <TaskAssignees {...section} />
  ),
)

function MoveFirst({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme()
  return (
    <TaskSection icon="add_user">
      <Text style={[typography.body1, styles.text, { color: colors.onSurface }]}>
        <Trans>
          <LinkRun onPress={onPress} style={[styles.link, { color: colors.primaryVariant }]}>
            Move this task
          </LinkRun>
          {' to a Task Board to collaborate with others'}
        </Trans>
      </Text>
    </TaskSection>
  )
}

const styles = StyleSheet.create({
  text: { flex: 1, paddingVertical: 8 },
  link: { textDecorationLine: 'underline' },
})
