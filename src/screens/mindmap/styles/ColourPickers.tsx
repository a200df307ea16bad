import { memo, useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { LinearGradient, Rect } from 'react-native-svg'
import { useTranslation } from '../../../i18n/useTranslation'
import { getGradientStops } from '../../../layout/styles/gradientStops'
import { elevation } from '../../../ui/kit/motion/elevation'
import { drawStops } from '../map/sheet/Fill'
import { type BoxStyle, boxStyles, getBoxStyleIndex } from './boxStyles'
import { ChoiceGrid } from './ChoiceGrid'
import { type ConnectorStyle, connectorStyles, getConnectorStyleIndex } from './connectorStyles'

type Colour = string | null | undefined

interface PaperItemBoxStylePickerProps {
  paperItemFillStart: Colour
  paperItemFillEnd: Colour
  paperItemStroke: Colour
  onChangeBoxStyles: (style: BoxStyle) => void
  disabled?: boolean
}

/** Chooses the colours of a branch's box. */
export function PaperItemBoxStylePicker({
  paperItemFillStart: start,
  paperItemFillEnd: end,
  paperItemStroke: stroke,
  onChangeBoxStyles,
  disabled,
}: PaperItemBoxStylePickerProps) {
  const { t } = useTranslation()
  return (
    <SwatchGrid
      label={t('Color')}
      options={boxStyles}
      chosen={getBoxStyleIndex({ start, end, stroke })}
      from="bottom"
      onChoose={onChangeBoxStyles}
      disabled={disabled}
    />
  )
}

interface PaperItemConnectorStylePickerProps {
  paperItemEdgeStart: Colour
  paperItemEdgeEnd: Colour
  onChangeConnectorStyles: (style: ConnectorStyle) => void
  disabled?: boolean
}

/** Chooses the colours of the line to a branch. */
export function PaperItemConnectorStylePicker({
  paperItemEdgeStart: start,
  paperItemEdgeEnd: end,
  onChangeConnectorStyles,
  disabled,
}: PaperItemConnectorStylePickerProps) {
  const { t } = useTranslation()
  return (
    <SwatchGrid
      label={t('Connector Color')}
      options={connectorStyles}
      chosen={getConnectorStyleIndex({ start, end })}
      from="left"
      onChoose={onChangeConnectorStyles}
      disabled={disabled}
    />
  )
}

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
function SwatchGrid<Style extends Colours>({ from, ...choice }: SwatchGridProps<Style>) {
  const { t } = useTranslation()
  return (
    <ChoiceGrid
      {...choice}
      inRow={6}
      getLabel={(number) => t('Color {{number}}', { number })}
      draw={(style, isChosen) => (
        <View style={[styles.frame, isChosen && styles.chosen]}>
          <Swatch colours={style} from={from} />
        </View>
      )}
    />
  )
}

const FAINT = 'rgba(0,0,0,0.1)'

interface SwatchProps {
  colours: Colours
  from: 'bottom' | 'left'
}

const Swatch = memo(({ colours: { start, end, stroke }, from }: SwatchProps) => {
  const id = useId()
  const isFaint = stroke === '#FFFFFF' || stroke === 'transparent'
  const direction =
    from === 'left' ? { x1: 0, y1: 0, x2: 1, y2: 0 } : { x1: 0, y1: 1, x2: 0, y2: 0 }
  return (
    <View style={[styles.tile, { borderColor: isFaint ? FAINT : stroke }]}>
      <Svg width={28} height={28}>
        <LinearGradient id={id} {...direction}>
          {drawStops(getGradientStops(start, end))}
        </LinearGradient>
        <Rect width={28} height={28} fill={`url(#${id})`} />
      </Svg>
    </View>
  )
})

const styles = StyleSheet.create({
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
