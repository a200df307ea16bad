/*
 * Offers box outlines as a grid of icons, with a button for no box where the caller allows it. One
 * table, shapeOutlines, feeds it all: its keys are the options and their order, its paths the
 * pictures. The present shape comes in as a prop and a press goes out through onChangeShape, so
 * the mark moves once the caller passes the new shape.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useTranslation } from '../../../i18n/useTranslation'
import type { BoxShape } from '../../../models/maps/branchAttributes'
import { Button } from '../../../ui/kit/Button'
import { theme } from '../../../ui/kit/theme'
import { radius } from '../../../ui/kit/tokens'
import { ChoiceGrid } from './ChoiceGrid'
import { box } from './stickers/shapes'

interface PaperItemShapePickerProps {
  paperItemShape: BoxShape | null | undefined
  onChangeShape: (shape: BoxShape | null) => void
  /** Offers to have no box. */
  allowNone?: boolean
  /** For several branches at once: null leaves their shapes as they are, "none" takes them away. */
  multi?: boolean
  disabled?: boolean
}

/** Chooses the outline of a branch's box. */
export function PaperItemShapePicker({
  paperItemShape,
  onChangeShape,
  allowNone = false,
  multi = false,
  disabled = false,
}: PaperItemShapePickerProps) {
  const { t } = useTranslation()
  // For a single branch a missing shape means that it has no box. For several, it means no common
  // answer, so the button must not look pressed. With null it is on if multi is false and off if
  // multi is true; with 'none' it is on in both cases.
  const isNone = paperItemShape === 'none' || (!multi && !paperItemShape)
  return (
    <>
      {allowNone && (
        <View style={styles.none}>
          <Button
            label={t('NO BOX')}
            kind={isNone ? 'contained' : 'outlined'}
            isOn={isNone}
            disabled={disabled}
            onPress={() => onChangeShape(multi ? 'none' : null)}
          />
        </View>
      )}
      <ChoiceGrid
        label={t('Shape')}
        options={SHAPES}
        chosen={SHAPES.indexOf(paperItemShape as OfferedShape)}
        getLabel={(number) => t('Shape {{number}}', { number })}
        draw={(shape, isChosen) => <ShapePicture shape={shape} isChosen={isChosen} />}
        onChoose={onChangeShape}
        disabled={disabled}
      />
    </>
  )
}

interface ShapePictureProps {
  shape: OfferedShape
  isChosen: boolean
}

const QUIET = 'rgb(190, 213, 229)'

const CHOSEN = 'rgb(0, 144, 255)'

/**
 * Memoised with two plain props, so a new choice draws just the icon that loses the mark and the
 * one that gets it.
 */
const ShapePicture = memo(({ shape, isChosen }: ShapePictureProps) => {
  // The view box takes the width of the outline, as these differ from 70 to 78. The line's width
  // doesn't scale with the icon, so it remains 1 or 2 at whatever size the grid gives the cell.
  const { width, path } = shapeOutlines[shape]
  return (
    <View style={[styles.shape, isChosen && styles.chosen]}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${width} 47`}>
        <Path
          d={path}
          fill="#ffffff"
          stroke={isChosen ? CHOSEN : QUIET}
          strokeWidth={isChosen ? 2 : 1}
          strokeLinejoin="miter"
          vectorEffect="non-scaling-stroke"
        />
      </Svg>
    </View>
  )
})

/**
 * 'none' has a button instead of an icon. As shapeOutlines is a Record over this type, a new
 * BoxShape without an outline fails to compile.
 */
type OfferedShape = Exclude<BoxShape, 'none'>

interface Outline {
  /** All are 47 high. */
  width: number
  path: string
}

/** The shapes of boxes as icons. So small, the outlines that maps draw would look alike. */
const shapeOutlines: Readonly<Record<OfferedShape, Outline>> = {
  box: { width: 74, path: box(1.5, 2, 71, 43, 2) },
  rounded: { width: 74, path: box(1.5, 2, 71, 43, 14) },
  speech: {
    width: 74,
    path: 'M36.5 1.5C57 1.5 71.5 10 71.5 22.9S57 44.3 36.5 44.3C29.6 44.3 23.4 43.6 18 42.4C15.5 43.8 11.6 44.6 7.8 44.4C9.2 42.4 9.2 39.6 7.6 37.3C3.6 33.6 1.5 28.7 1.5 22.9C1.5 10 16 1.5 36.5 1.5Z',
  },
  oval: {
    width: 71,
    path: 'M35.5 1.5C56 1.5 69.5 9.9 69.5 23S56 44.5 35.5 44.5S1.5 36.1 1.5 23S15 1.5 35.5 1.5Z',
  },
  cloud: { width: 70, path: drawCloud() },
  stadium: { width: 74, path: box(1.5, 2, 71, 43, 21.5) },
  bulge: {
    width: 76,
    path: 'M10 6.4Q39.5-.8 69 6.4Q72.3 7.2 72.6 10.2Q78.4 24.1 72.6 38Q72.3 41 69 41.8Q39.5 49 10 41.8Q6.8 41 6.5 38Q.9 24.1 6.5 10.2Q6.8 7.2 10 6.4Z',
  },
  disc: {
    width: 74,
    path: 'M4 10.4Q4 7.6 7.6 6.8Q38.25-.6 68.9 6.8Q72.5 7.6 72.5 10.4V37.4Q72.5 40.2 68.9 41Q38.25 48.4 7.6 41Q4 40.2 4 37.4Z',
  },
  tilted: {
    width: 73,
    path: 'M8.1 4.1L63 1.6Q66.3 1.5 66.8 4.8L71 34Q71.5 37.2 68.2 37.5L10.1 43Q6.8 43.3 6.6 40L5 7.5Q4.8 4.2 8.1 4.1Z',
  },
  brackets: {
    width: 75,
    path: 'M12 4.5H64C71 10 74.7 16.5 74.7 23.65S71 37.3 64 42.8H12C5 37.3 1.2 30.8 1.2 23.65S5 10 12 4.5Z',
  },
  curlyBrackets: {
    width: 75,
    path: 'M8.8 5.1H65.8Q69 5.1 69 8.3V18Q69 22.5 72.5 24.25Q69 26 69 30.5V40.2Q69 43.4 65.8 43.4H8.8Q5.5 43.4 5.5 40.2V30.5Q5.5 26 2 24.25Q5.5 22.5 5.5 18V8.3Q5.5 5.1 8.8 5.1Z',
  },
  mathBrackets: {
    width: 78,
    path: 'M12.6 5.4H66.6Q68 5.4 68.7 6.8L77.2 24.5L68.7 42.2Q68 43.6 66.6 43.6H12.6Q11.2 43.6 10.5 42.2L2 24.5L10.5 6.8Q11.2 5.4 12.6 5.4Z',
  },
}

/**
 * The order of the keys numbers the labels: box is "Shape 1", oval "Shape 4" and cloud "Shape 5".
 * Null and 'none' are not in the list, so indexOf gives -1 and no icon is marked.
 */
const SHAPES = Object.keys(shapeOutlines) as OfferedShape[]

/** A ring of small arcs. */
function drawCloud(): string {
  // Twenty points on an oval around 35 23, with radii of 31.2 and 19.2. Index 0 gives "66.2 23.0"
  // and index 5, a quarter of the way round, "35.0 42.2".
  const ends = Array.from({ length: 20 }, (_, index) => {
    const even = (index * Math.PI) / 10
    // Keeps the arcs of one length along an oval.
    const angle = even + 0.13 * Math.sin(2 * even)
    return `${(35 + 31.2 * Math.cos(angle)).toFixed(1)} ${(23 + 19.2 * Math.sin(angle)).toFixed(1)}`
  })
  // The path starts at the last point, so the first arc leads to point 0 and the twentieth closes
  // the ring. Neighbours lie about 8 apart, which makes an arc of radius 4 nearly a half circle;
  // where they are further apart, SVG enlarges the radius until it fits. The points run clockwise
  // on the screen, as do the arcs (sweep flag 1), so these bulge outwards.
  return `M${ends.at(-1)}${ends.map((end) => `A4 4 0 0 1 ${end}`).join('')}Z`
}

const styles = StyleSheet.create({
  none: { alignItems: 'center', paddingTop: 8 },
  shape: { width: '100%', aspectRatio: 74 / 47, padding: 6, borderRadius: radius.card },
  // Its line alone is hardly thicker than the others'.
  chosen: { backgroundColor: theme.colors.tint },
})
