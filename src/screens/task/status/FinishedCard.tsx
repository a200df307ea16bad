import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { clipText } from '../../../text/clipText'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useShortDate } from '../../../ui/base/useShortDate'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { useUser } from '../../../ui/base/useUser'
import type { IconName } from '../../../ui/icons/BKIcons'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { partHeading } from '../../../ui/kit/heading'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from '../info/sectionProps'

export const MAX_NAME_LENGTH = 30

interface FinishedCardProps {
  section: SectionProps
  event: 'completed' | 'archived'
  icon: IconName
  title: string
  children?: ReactNode
}

/** Says that a task is done or archived, by whom and when. */
export function FinishedCard({ section, event, icon, title, children }: FinishedCardProps) {
  const colors = getStyleColors(section.themeStyle).task
  const name = useFullname(useTaskValue(section.task, `${event}By`))
  const finishedAt = useShortDate(useTaskValue(section.task, `${event}At`))
  const shadow = {
    color: '#fff',
    textShadowColor: colors.completeTickShadow,
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  }
  return (
    <View style={[styles.card, { backgroundColor: colors.uiFill }]}>
      <WrapperIcon name={icon} size={80} style={shadow} />
      <Text {...partHeading} style={[typography.headline, styles.text, shadow]}>
        {title}
      </Text>
      {name !== '' && finishedAt !== '' && (
        <Text style={[typography.body2, styles.text, styles.who, { color: colors.coverImageText }]}>
          {clipText(name, MAX_NAME_LENGTH)} - {finishedAt}
        </Text>
      )}
      {children}
    </View>
  )
}

/** Empty for somebody whom the device doesn't know. */
function useFullname(userId: string | null | undefined): string {
  const user = useUser(userId)
  return useEntityValue(user, 'change:fullname', () => user?.get('fullname') ?? '')
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: space.part,
    margin: space.edge,
    padding: space.edge,
    borderRadius: radius.card,
  },
  text: { textAlign: 'center' },
  // A veil, without which the words can't be read on the greys, the reds and the blues.
  who: {
    paddingVertical: space.line,
    paddingHorizontal: 12,
    borderRadius: radius.card,
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
  },
})
