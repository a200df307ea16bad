import { Platform, StyleSheet, Text, View } from 'react-native'
import { Tracking } from '../../../entities/Tracking'
import { joinLines } from '../../../i18n/joinLines'
import { Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import { VectorAnimation } from '../../../ui/animation/VectorAnimation'
import { Button } from '../../../ui/kit/Button'
import { partHeading } from '../../../ui/kit/heading'
import { RaisedCard } from '../../../ui/kit/RaisedCard'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { External } from '../../../ui/markup/External'
import { LinkRun } from '../../../ui/markup/LinkRun'
import type { HelpCardContent } from './helpCards'

interface HelpCardProps {
  content: HelpCardContent
  isPlaying: boolean
  onPressStart: () => void
}

/** One area of the app, and the way to its guide. */
export function HelpCard({ content, isPlaying, onPressStart }: HelpCardProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { guide, title, description, animation } = content
  return (
    <View role="group" aria-label={t(title)} style={styles.cell}>
      <RaisedCard style={styles.card}>
        <View style={[styles.animation, { backgroundColor: colors.tint }]}>
          <VectorAnimation source={animation} isPlaying={isPlaying} />
        </View>
        <View style={styles.text}>
          <Text {...partHeading} style={typography.title}>
            {t(title)}
          </Text>
          <Text style={[typography.body2, { color: colors.quiet }]}>
            {/* It breaks where the lines of the guide end. */}
            {joinLines(t(description))}
            {guide === 'action-zone' && Platform.OS === 'android' && <VideoNote />}
          </Text>
        </View>
        <Button label={t('START GUIDE')} onPress={onPressStart} style={styles.start} />
      </RaisedCard>
    </View>
  )
}

function VideoNote() {
  const onPressVideo = () =>
    External.openBrowser({
      type: 'JUMP_LINK',
      path: '/watch_my_planner_video',
      onSuccess: () =>
        Tracking.track('video [feature all task my planner]', { location: 'help and support' }),
    })
  return (
    <Text>
      <Trans>
        <LinkRun style={styles.link} onPress={onPressVideo}>
          Watch video
        </LinkRun>
        {' to find out more.'}
      </Trans>
    </Text>
  )
}

const styles = StyleSheet.create({
  cell: { flexGrow: 1 },
  card: { flexGrow: 1, padding: 0, overflow: 'hidden' },
  animation: { width: '100%', aspectRatio: 400 / 170, maxHeight: 180 },
  text: { flexGrow: 1, gap: 4, paddingTop: 12, paddingHorizontal: 16 },
  start: { alignSelf: 'flex-end', margin: 8 },
  link: { textDecorationLine: 'underline', color: theme.colors.primaryVariant },
})
