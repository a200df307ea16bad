import { useRef, useState } from 'react'
import { type AccessibilityActionEvent, Platform, StyleSheet, View } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { elevation } from './motion/elevation'
import { rowStyles } from './rowStyles'
import { useSliderGesture } from './useSliderGesture'
import { useTheme } from './useTheme'

interface SliderProps {
  /** What is set here, for screen readers. */
  label: string
  /** From 0 to 100. */
  value: number
  step?: number
  /** Of the knob and of the track up to it. */
  color?: string
  disabled?: boolean
  /** Called once, when the user lets go, also where the value has stayed the same. */
  onChange: (value: number) => void
}

const KNOB = 24

/** Sets a percentage. What somebody else sets while it is held shows afterwards. */
export function Slider({ label, value, step = 1, color, disabled = false, onChange }: SliderProps) {
  const { colors } = useTheme()
  const width = useRef(0)
  const grip = useRef(0)
  const [held, setHeld] = useState<number | null>(null)
  const shown = held ?? value
  const keepInside = (wanted: number) => Math.min(Math.max(wanted, 0), 100)
  const findStep = (wanted: number) => keepInside(Math.round(wanted / step) * step)
  const choose = (chosen: number) => {
    onChange(findStep(chosen))
    setHeld(null)
  }
  const findPlace = (wanted: number) => KNOB / 2 + (wanted / 100) * (width.current - KNOB)
  const findValue = (x: number) =>
    ((x - grip.current - KNOB / 2) / Math.max(1, width.current - KNOB)) * 100
  const gesture = useSliderGesture({
    disabled,
    onPress: (x) => {
      // A finger takes the knob along as it lies under it. From elsewhere, the knob comes to the finger.
      const way = x - findPlace(value)
      grip.current = Math.abs(way) <= KNOB ? way : 0
    },
    onMove: (x) => setHeld(keepInside(findValue(x))),
    onRelease: (x) => choose(findValue(x)),
    onCancel: () => setHeld(null),
  })
  const turn = (steps: number) => keepInside(findStep(shown) + steps * step)
  const letGo = () => held !== null && choose(held)
  // A key holds the slider as long as it is down.
  const keys = {
    onKeyDown: (event: KeyPress) => {
      const steps = countSteps(event)
      if (steps === 0 || disabled) return
      event.preventDefault()
      setHeld(turn(steps))
    },
    onKeyUp: letGo,
    onBlur: letGo,
  }

  const tint = { backgroundColor: color ?? colors.primary }
  const share = `${shown}%` as const
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View
        accessible
        role="slider"
        aria-label={label}
        aria-disabled={disabled}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={held === null ? value : findStep(held)}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) => {
          if (!disabled) onChange(turn(nativeEvent.actionName === 'increment' ? 1 : -1))
        }}
        {...keys}
        {...(Platform.OS === 'web' && !disabled && { tabIndex: 0 as const })}
        onLayout={({ nativeEvent }) => {
          width.current = nativeEvent.layout.width
        }}
        style={[styles.slider, disabled && rowStyles.disabled]}
      >
        <View style={[styles.track, { backgroundColor: colors.edge }]}>
          <View style={[styles.part, tint, { width: share }]} />
          <View style={[styles.knob, tint, { left: share }, held !== null && elevation(8)]} />
        </View>
      </View>
    </GestureDetector>
  )
}

/** What browsers and phones tell of a key alike. */
interface KeyPress {
  nativeEvent: { key: string; ctrlKey?: boolean; metaKey?: boolean; altKey?: boolean }
  preventDefault(): void
}

const STEPS: Record<string, number> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -5,
  PageUp: 5,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
}

/** How far a key moves a slider: nowhere, if it is none of a slider's. */
function countSteps({ nativeEvent }: KeyPress): number {
  const { key, ctrlKey, metaKey, altKey } = nativeEvent
  return ctrlKey || metaKey || altKey ? 0 : (STEPS[key] ?? 0)
}

const styles = StyleSheet.create({
  slider: { height: 44, justifyContent: 'center', paddingHorizontal: KNOB / 2 },
  track: { height: 4, borderRadius: 2, justifyContent: 'center' },
  part: { height: '100%', borderRadius: 2 },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    marginLeft: -KNOB / 2,
    borderRadius: KNOB / 2,
    borderWidth: 2,
    borderColor: '#fff',
    ...elevation(2),
  },
})
