import type { ReactNode } from 'react'
import {
  type GestureResponderEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { joinLines } from '../../i18n/joinLines'
import { JoinedLines } from '../../i18n/Trans'
import { useTranslation } from '../../i18n/useTranslation'
import type { AnimationSource } from '../animation/types'
import { VectorAnimation } from '../animation/VectorAnimation'
import { Button, type ButtonProps } from '../kit/Button'
import { width } from '../kit/tokens'
import { usePictureHeight } from '../kit/usePictureHeight'
import { Text } from '../widgets/Text'
import { askToQuit } from './askToQuit'

type Press = ButtonProps['onPress']

export interface OnboardingAnimatedProps {
  /** The page's place in its tour. */
  index: number
  /** The tour's current page. The animation plays while this is that page. */
  selectedIndex: number
  animationSource?: AnimationSource | '' | null
  animationContainerStyles?: StyleProp<ViewStyle>
  title: ReactNode
  text: ReactNode
  swipeText?: ReactNode
  color?: string
  showOkButton?: boolean
  okButtonLabel?: string | null
  okButtonColor?: string
  onPressOkButton?: Press
  showDismissButton?: boolean
  /** The second argument tells that the user left the tour before its end. */
  onPressDismissButton?: (event: GestureResponderEvent | undefined, hasQuit: true) => void
  showInviteButton?: boolean
  onPressInviteButton?: Press
  onPressLaterButton?: Press
  nestedScrollEnabled?: boolean
}

/** One page of a guided tour, or a notice of a single page. */
export function OnboardingAnimated({
  index,
  selectedIndex,
  animationSource,
  animationContainerStyles,
  title,
  text,
  swipeText,
  color = '#4892ff',
  showOkButton = false,
  okButtonLabel,
  okButtonColor,
  onPressOkButton,
  showDismissButton = false,
  onPressDismissButton,
  showInviteButton = false,
  onPressInviteButton,
  onPressLaterButton,
  nestedScrollEnabled = false,
}: OnboardingAnimatedProps) {
  const { t } = useTranslation()
  const hasButtons = showOkButton || showDismissButton || showInviteButton
  const height = usePictureHeight(170, hasButtons ? 430 : 350)
  const { width: windowWidth, fontScale } = useWindowDimensions()
  const isNarrow = windowWidth / fontScale < NARROW
  return (
    <ScrollView
      nestedScrollEnabled={nestedScrollEnabled}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      {animationSource && height > LOWEST ? (
        <View style={[styles.animation, { height }, animationContainerStyles]}>
          <VectorAnimation source={animationSource} isPlaying={index === selectedIndex} />
        </View>
      ) : null}
      <Text role="heading" style={[styles.title, { color }]}>
        {title}
      </Text>
      <Text style={[styles.text, isNarrow && balanced, { color }]}>
        <JoinedLines value={isNarrow}>
          {isNarrow && typeof text === 'string' ? joinLines(text) : text}
        </JoinedLines>
      </Text>
      {Boolean(swipeText) && <Text style={[styles.text, { color }]}>{swipeText}</Text>}
      {showOkButton && (
        <Button
          kind={okButtonColor ? 'outlined' : 'contained'}
          label={okButtonLabel ?? t('GOT IT')}
          color={okButtonColor}
          borderColor={okButtonColor}
          onPress={onPressOkButton}
        />
      )}
      {showDismissButton && (
        <Button
          label={t('DISMISS')}
          onPress={(event?: GestureResponderEvent) =>
            askToQuit(t, () => onPressDismissButton?.(event, true))
          }
        />
      )}
      {showInviteButton && (
        <View style={styles.buttons}>
          <Button kind="contained" label={t('Invite')} onPress={onPressInviteButton} />
          <Button
            kind="outlined"
            label={t('Later')}
            color="#cccccc"
            borderColor="#cccccc"
            onPress={onPressLaterButton}
          />
        </View>
      )}
    </ScrollView>
  )
}

/** The texts have breaks where their lines end on common phones, at the usual size. */
const NARROW = 390

/** A lower picture shows nothing, and takes the room of what is said. */
const LOWEST = 40

/** Browsers only. */
const balanced: object = { textWrap: 'balance' }

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
  },
  animation: { alignSelf: 'stretch' },
  title: { fontSize: 24, textAlign: 'center' },
  text: {
    // Else a long name would make it wider than the screen.
    width: '100%',
    maxWidth: width.text,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
})
