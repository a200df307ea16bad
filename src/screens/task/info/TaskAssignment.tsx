import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { removeAssignee } from '../../../models/tasks/taskAssignment'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { removables } from '../../../ui/kit/focus/focusPlace'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { LinkRun } from '../../../ui/markup/LinkRun'
import { MembersModal } from '../../../ui/people/MembersModal'
import { UserCard } from '../../../ui/people/UserCard'
import { useContactIds } from '../../../ui/people/useContactIds'
import { useBoardRight } from '../../../ui/rights/useBoardRight'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from './sectionProps'
import { TaskSection } from './TaskSection'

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

/** The people who have a task. */
function TaskAssignees({
  onPressAddMembersToProject,
  ...section
}: Omit<TaskAssignmentProps, 'onPressMoveThisTask'>) {
  const { task, project } = section
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const assigned = useTaskValue(task, 'assigned')
  const right = useTaskRight(section, 'update/assigned')
  const removal = useTaskRight(section, 'update/assigned/remove')
  const mayAddMembers = useBoardRight(project, 'update/members/add')
  const candidates = useCandidates(project).filter((id) => !task.isUserAssigned(id))
  const [isChoosing, setIsChoosing] = useOpenWhile(right.isGranted)

  const assign = (userIds: readonly string[]) => {
    // The right may have gone meanwhile.
    if (userIds.length === 0 || !right.ask()) return
    for (const userId of userIds) task.addAssignee(entityManager, userId)
  }
  const isUnassigned = assigned.length === 0
  return (
    <>
      <View style={styles.row}>
        <View {...removables} style={styles.people}>
          {isUnassigned && (
            <TaskSection icon="unassigned_user">
              <Text style={[typography.body1, { color: colors.onSurface }]}>{t('Unassigned')}</Text>
            </TaskSection>
          )}
          {assigned.map(({ userId }) => (
            <UserCard
              key={userId}
              userId={userId ?? undefined}
              cardType={right.isGranted ? 'ASSIGNMENT' : 'STATIC'}
              canRemove={removal.isGranted}
              onRemove={({ id }) => {
                if (removal.ask()) removeAssignee(task, entityManager, id)
              }}
              style={right.isGranted ? styles.removable : styles.person}
            />
          ))}
        </View>
        <View style={[styles.actions, !isUnassigned && styles.besideFirst]}>
          <View style={[styles.line, { backgroundColor: colors.line }]} />
          <CircleIconButton
            label={t('Add assignees')}
            iconColor={colors.primaryVariant}
            onPress={() => {
              if (right.ask()) setIsChoosing(true)
            }}
          />
        </View>
      </View>
      {right.isGranted && (
        <MembersModal
          viewType="ASSIGN_MEMBERS_TO_TASK"
          isVisible={isChoosing}
          selectableUserIds={candidates}
          onCloseModal={() => setIsChoosing(false)}
          onSaveChanges={assign}
          onPressAddMembersToProject={mayAddMembers ? onPressAddMembersToProject : null}
        />
      )}
    </>
  )
}

/** Whom the task can be given to: the members of its board, or else the user and their contacts. */
function useCandidates(project: ProjectModel | null): string[] {
  const { user } = useEntityManager()
  useForceRender(project, 'change:members')
  const contactIds = useContactIds()
  const ids = project ? project.getMemberUserIds() : [user?.id, ...contactIds]
  return ids.filter((id) => typeof id === 'string')
}

const styles = StyleSheet.create({
  text: { flex: 1, paddingVertical: 8 },
  link: { textDecorationLine: 'underline' },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  people: { flex: 1 },
  // Either the buttons or the pictures stand below the icons of the other rows.
  removable: { paddingStart: 6, gap: space.part },
  person: { paddingStart: space.part, gap: space.part },
  actions: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingEnd: space.part },
  besideFirst: { minHeight: 60 },
  line: { width: 1, height: 24 },
})
