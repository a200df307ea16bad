import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg'
import { useTranslation } from '../../../i18n/useTranslation'
import { getGradientStops } from '../../../layout/styles/gradientStops'
import { elevation } from '../../../ui/kit/elevation'
import { rowStyles } from '../../../ui/kit/rowStyles'
import { Touchable } from '../../../ui/kit/Touchable'
import { Definitions } from './Definitions'

interface Colours {
  start: string
  end: string
  stroke: string
}

interface SwatchGridProps<Style extends Colours> {
  label: string
  options: readonly Style[]
  /** -1 while none of them is chosen. */
  chosen: number
  /** Where the colours begin: at the bottom, as in boxes, or at the left, as in lines. */
  from: 'bottom' | 'left'
  /** Not called for what is chosen already. */
  onChoose: (style: Style) => void
  disabled?: boolean
}

/** Pairs of colours to choose from, six in a row. */
export function SwatchGrid<Style extends Colours>({
  label,
  options,
  chosen,
  from,
  onChoose,
  disabled = false,
}: SwatchGridProps<Style>) {
  const { t } = useTranslation()
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[styles.grid, disabled && rowStyles.disabled]}
    >
      {options.map((style, index) => {
        const isChosen = index === chosen
        return (
          <View key={`${style.start}${style.end}${style.stroke}`} style={styles.cell}>
            <Touchable
              role="radio"
              aria-checked={isChosen}
              label={t('Colour {{number}}', { number: index + 1 })}
              disabled={disabled}
              hitSlop={4}
              onPress={() => !isChosen && onChoose(style)}
              style={[styles.frame, isChosen && styles.chosen]}
            >
              <Swatch colours={style} from={from} />
            </Touchable>
          </View>
        )
      })}
    </View>
  )
}

const FAINT = 'rgba(0,0,0,0.1)'

function Swatch({ colours: { start, end, stroke }, from }: { colours: Colours; from: string }) {
  const id = useId()
  const isFaint = stroke === '#FFFFFF' || stroke === 'transparent'
  const direction =
    from === 'left' ? { x1: 0, y1: 0, x2: 1, y2: 0 } : { x1: 0, y1: 1, x2: 0, y2: 0 }
  return (
    <View style={[styles.tile, { borderColor: isFaint ? FAINT : stroke }]}>
      <Svg width={28} height={28}>
        <Definitions>
          <LinearGradient id={id} {...direction}>
            {getGradientStops(start, end).map(({ offset, colour, opacity }) => (
              <Stop key={offset} offset={offset} stopColor={colour} stopOpacity={opacity} />
            ))}
          </LinearGradient>
        </Definitions>

        <Rect width={28} height={28} fill={`url(#${id})`} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    padding: 8,
  },
  cell: { width: `${100 / 6}%`, height: 48, alignItems: 'center', justifyContent: 'center' },
  frame: { padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: 12 },
  chosen: { borderColor: '#169AFF' },
  tile: {
    width: 32,
    height: 32,
    borderWidth: 2,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#fff',
    ...elevation(1),
  },
})
