import { useCallback, useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { EventBus } from '../../basics/eventBus'
import { named, Trans } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { UserModel } from '../../models/people/UserModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { clipText } from '../../text/clipText'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { Touchable } from '../kit/Touchable'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { getStyleColors } from '../theme/ThemeRegistry'
import { Text } from '../widgets/Text'
import { ConfettiBurst } from './ConfettiBurst'
import { partyPopper } from './congratsPictures'
import { getCongratulators, mayCongratulate } from './congratulators'

interface TaskCongratsButtonProps {
  task: TaskModel
  project?: ProjectModel | null
  themeStyle: GroupStyle
  /** Names those who have said congrats. */
  showCongratulators?: boolean
}

const MAX_NAME_LENGTH = 30

/** Lets the user congratulate those who have completed a task. It leaves once they have. */
export function TaskCongratsButton({
  task,
  project,
  themeStyle,
  showCongratulators = false,
}: TaskCongratsButtonProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  useForceRender(task, 'change:congrats change:assigned change:completedBy')
  const [confetti, setConfetti] = useState(false)
  const [size, setSize] = useState({ width: 0, height: 0 })
  const onAnimationComplete = useCallback(() => setConfetti(false), [])
  // The confetti over the whole app belongs to the task that is being left.
  useEffect(() => () => void EventBus.trigger('confetti:stop'), [])

  const congratulators = getCongratulators(task, entityManager)
  const hasCongratulated = congratulators[0]?.id === entityManager.user?.id
  if (!mayCongratulate(task, project, entityManager) || (hasCongratulated && !confetti)) return null

  const onPressCongratulate = () => {
    if (hasCongratulated) return
    task.addCongrats(entityManager)
    setConfetti(true)
  }
  return (
    <View style={styles.area}>
      <View style={styles.stage}>
        <Touchable
          onPress={onPressCongratulate}
          onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
          style={[
            styles.button,
            {
              borderColor: getStyleColors(themeStyle).task.stroke,
              backgroundColor: colors.surface,
            },
          ]}
        >
          <Image source={partyPopper} style={styles.picture} />
          <Text style={typography.button}>{t('Say congrats')}</Text>
        </Touchable>
        {confetti && <ConfettiBurst size={size} onAnimationComplete={onAnimationComplete} />}
      </View>
      {showCongratulators && <Congratulators users={congratulators} />}
    </View>
  )
}

function Congratulators({ users: [first, ...others] }: { users: UserModel[] }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  if (!first) return null
  const name = first.id === entityManager.user?.id ? t('You') : first.get('fullname')
  const firstCongratulatorName = clipText(name, MAX_NAME_LENGTH)
  const count = others.length
  return (
    <Text style={styles.line}>
      {count === 0 ? (
        <Trans>
          <Text style={styles.name}>{named({ firstCongratulatorName })}</Text> said congrats
        </Trans>
      ) : (
        <Trans count={count}>
          <Text style={styles.name}>{named({ firstCongratulatorName })}</Text> and{' '}
          {named({ count })} other said congrats
        </Trans>
      )}
    </Text>
  )
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: space.part, paddingVertical: space.part },
  stage: { zIndex: 1 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.part,
    minHeight: 44,
    paddingVertical: space.part,
    paddingHorizontal: space.edge,
    borderWidth: 1,
    borderRadius: 22,
  },
  picture: { width: 24, height: 24 },
  line: { ...typography.body2, textAlign: 'center' },
  name: { fontWeight: 'bold' },
})
