import { memo } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import { CheckboxImages } from '../CheckboxImages'
import { AppPicture } from '../kit/AppPicture'
import { Touchable } from '../kit/Touchable'
import { getStyleColors } from '../theme/ThemeRegistry'

/** From the top clockwise. It is 100 long, so that a percentage is a length on it. */
const RING = 'M18 2.0845a15.9155 15.9155 0 0 1 0 31.831a15.9155 15.9155 0 0 1 0-31.831'

interface TaskProgressIndicatorProps {
  /** The name of the task, for screen readers. */
  label: string
  onPressCheckboxComplete: (event: GestureResponderEvent) => void
  isCompleted?: boolean
  /** What is shown: it changes a second before the task. */
  isCompletedCache?: boolean
  percentComplete?: number
  themeStyle?: GroupStyle
}

/** The check box of a task, in a ring that tells how much of it is done. */
export const TaskProgressIndicator = memo(function TaskProgressIndicator({
  label,
  onPressCheckboxComplete,
  isCompleted = false,
  isCompletedCache = false,
  percentComplete = 0,
  themeStyle = 'STYLE_10',
}: TaskProgressIndicatorProps) {
  // A task that was archived unfinished is ticked like any other.
  const percentage = isCompletedCache ? 100 : isCompleted ? 0 : percentComplete
  const isFull = percentage === 100
  const images = isFull ? CheckboxImages.checkboxComplete : CheckboxImages.checkboxIncomplete
  return (
    <Touchable
      role="checkbox"
      label={label}
      aria-checked={isCompletedCache}
      hitSlop={7}
      pressedOpacity={0.5}
      isBorderless
      onPress={onPressCheckboxComplete}
      style={styles.box}
    >
      {percentage > 0 && !isFull && (
        <View style={styles.ring}>
          <Svg width={32} height={32} viewBox="0 0 36 36" aria-hidden>
            <Path
              d={RING}
              fill="none"
              stroke={getStyleColors(themeStyle).pillTask.progressBar}
              strokeWidth={1.2}
              strokeLinecap="round"
              strokeDasharray={[percentage, 100]}
            />
          </Svg>
        </View>
      )}
      <AppPicture
        source={images[themeStyle] ?? images.STYLE_10}
        style={isFull ? styles.complete : styles.incomplete}
      />
    </Touchable>
  )
})

const picture = (size: number, offset: number) =>
  ({
    position: 'absolute',
    top: offset,
    left: offset,
    width: size,
    height: size,
    borderRadius: 12,
  }) as const

const styles = StyleSheet.create({
  box: {
    width: 30,
    height: 30,
    marginVertical: 8,
    borderRadius: 15,
    transform: [{ translateY: -1 }],
  },
  ring: { position: 'absolute', left: -1.2, top: -0.6, pointerEvents: 'none' },
  complete: picture(28, 0.5),
  incomplete: picture(26, 1.5),
})
