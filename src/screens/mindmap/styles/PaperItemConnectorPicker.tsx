/*
 * Offers ready-made connectors as small pictures and marks the one that fits the branch's line.
 * Start, middle, end and shape are looked up together in connectorOptions, and a press hands the
 * caller a whole Connector. Each picture is put together from a path for the shape, a dash pattern
 * for the middle and a mark at either end.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Path } from 'react-native-svg'
import { useTranslation } from '../../../i18n/useTranslation'
import { useTheme } from '../../../ui/kit/useTheme'
import { ChoiceGrid } from './ChoiceGrid'
import { type Connector, connectorOptions, getConnectorShapeIndex } from './connectorOptions'

type Value = string | null | undefined

interface PaperItemConnectorPickerProps {
  paperItemArrowStartStyle: Value
  paperItemArrowEndStyle: Value
  paperItemEdgeShape: Value
  paperItemEdgeStyle: Value
  onChangeConnector: (connector: Connector) => void
  disabled?: boolean
}

/** Chooses how the line to a branch is drawn. */
export function PaperItemConnectorPicker({
  paperItemArrowStartStyle: start,
  paperItemArrowEndStyle: end,
  paperItemEdgeShape: shape,
  paperItemEdgeStyle: middle,
  onChangeConnector,
  disabled,
}: PaperItemConnectorPickerProps) {
  const { t } = useTranslation()
  return (
    <ChoiceGrid
      label={t('Connector')}
      options={connectorOptions}
      chosen={getConnectorShapeIndex({ start, middle, end, shape })}
      getLabel={(number) => t('Connector {{number}}', { number })}
      draw={(line, isChosen) => <ConnectorPicture line={line} isChosen={isChosen} />}
      onChoose={onChangeConnector}
      disabled={disabled}
    />
  )
}

interface ConnectorPictureProps {
  line: Connector
  isChosen: boolean
}

/** A small line with its ends, as it will be drawn on the map. */
const ConnectorPicture = memo(({ line, isChosen }: ConnectorPictureProps) => {
  const { colors } = useTheme()
  const colour = isChosen ? colors.primaryVariant : colors.quiet
  // The tapered path is a closed outline, so it is filled and gets no stroke. The other shapes are
  // open lines, and a fill would close them into blobs.
  const isArea = line.shape === 'tapered'
  return (
    <View
      style={[styles.frame, { backgroundColor: colors.tint }, isChosen && { borderColor: colour }]}
    >
      <Svg width={72} height={40} viewBox="0 0 72 40">
        <Path
          d={LINES[line.shape]}
          fill={isArea ? colour : 'none'}
          stroke={isArea ? 'none' : colour}
          strokeWidth={2.5}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={DASHES[line.middle]}
        />
        <End kind={line.start} at="start" colour={colour} />
        <End kind={line.end} at="end" colour={colour} />
      </Svg>
    </View>
  )
})

/**
 * Drawn in the 72 by 40 view box from x 12 to x 60, which leaves room at both sides for an arrow
 * that reaches 5 beyond the end of the line.
 */
const LINES: Record<Connector['shape'], string> = {
  curve: 'M12 28C34 28 38 12 60 12',
  tapered: 'M12 24C34 24 38 11 60 11.500C40 13 38 32 12 32Z',
  zigzag: 'M12 20L18 12L26 28L34 12L42 28L50 12L56 24L60 20',
  wave: 'M12 20C16 8 20 8 24 20S32 32 36 20S44 8 48 20S56 32 60 20',
}

/**
 * The round caps add half the stroke width of 2.5 at both ends of a dash. A dash of 0.1 thus
 * becomes a dot about 2.5 wide, and one of 7 looks 9.5 long with a gap of 2.5 instead of 5. The
 * tapered shape has no stroke, so a pattern does not show there.
 */
const DASHES: Record<Connector['middle'], string | undefined> = {
  solid: undefined,
  dashed: '7 5',
  dotted: '0.1 5',
}

/** Both ends of a curve lie flat. */
const ENDS = { start: { x: 12, y: 28, side: -1 }, end: { x: 60, y: 12, side: 1 } } as const

/**
 * Draws a dot or an arrow; with another kind the line just ends.
 */
function End({ kind, at, colour }: { kind: string; at: keyof typeof ENDS; colour: string }) {
  const { x, y, side } = ENDS[at]
  if (kind === 'dot') return <Circle cx={x} cy={y} r={4} fill={colour} />
  if (kind !== 'arrow') return null
  // The side turns the arrow outwards. At the end (x 60, side 1) the tip is at 65 and the back at
  // 55; at the start (x 12, side -1) the tip is at 7 and the back at 17.
  const back = x - 5 * side
  return <Path d={`M${x + 5 * side} ${y}L${back} ${y - 5.5}V${y + 5.5}Z`} fill={colour} />
}

/**
 * The border is there, though transparent, before a picture is chosen. Choosing changes just its
 * colour, so the picture doesn't shift.
 */
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    paddingVertical: 4,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: 8,
  },
})
