import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useTranslation } from '../../../i18n/useTranslation'
import type { BoxShape } from '../../../models/maps/branchAttributes'
import { Button } from '../../../ui/kit/Button'
import { ChoiceGrid } from './ChoiceGrid'
import { type OfferedShape, shapeOutlines } from './shapeOutlines'

const SHAPES = Object.keys(shapeOutlines) as OfferedShape[]

const QUIET = 'rgb(190, 213, 229)'
const CHOSEN = 'rgb(0, 144, 255)'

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

const ShapePicture = memo(({ shape, isChosen }: ShapePictureProps) => {
  const { width, path } = shapeOutlines[shape]
  return (
    <View style={styles.shape}>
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

const styles = StyleSheet.create({
  none: { alignItems: 'center', paddingTop: 8 },
  shape: { width: '100%', aspectRatio: 74 / 47 },
})
