import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, G, Path } from 'react-native-svg'
import { useTranslation } from '../../../../i18n/useTranslation'
import { rowStyles } from '../../../../ui/kit/rowStyles'
import { Touchable } from '../../../../ui/kit/Touchable'

export type CategoryBorder = 'dotted' | 'dashed' | 'solid'

interface CategoryBorderPickerProps {
  value: CategoryBorder
  onChangeBorder: (border: CategoryBorder) => void
  disabled?: boolean
}

const DOTS = [
  [3.723, 9.043],
  [14.362, 5.851],
  [25, 3.723],
  [35.638, 5.851],
  [46.277, 9.043],
] as const

/** Pieces of a shallow arch. */
const drawings: Record<CategoryBorder, { box: string; height: number; shape: ReactNode }> = {
  dotted: {
    box: '0 0 52 16',
    height: 16 / 52,
    shape: (
      <G x={1} y={1}>
        {DOTS.map(([x, y]) => (
          <Circle key={x} cx={x} cy={y} r={3.223} vectorEffect="non-scaling-stroke" />
        ))}
      </G>
    ),
  },
  dashed: {
    box: '0 0 50 16',
    height: 16 / 50,
    shape: (
      <Path
        d="M1 9Q6.500 5.800 14 4.300L14.800 10Q8 11.400 3.400 14.200ZM19 3H31V9H19ZM36 4.300Q43.500 5.800 49 9L46.600 14.200Q42 11.400 35.200 10Z"
        vectorEffect="non-scaling-stroke"
      />
    ),
  },
  solid: {
    box: '0 0 52 14',
    height: 14 / 52,
    shape: <Path d="M1 8Q26 -4 51 8L48.600 13Q26 3 3.400 13Z" vectorEffect="non-scaling-stroke" />,
  },
}

const WIDTH = 72

/** Chooses the border of a category. */
export function CategoryBorderPicker({
  value,
  onChangeBorder,
  disabled = false,
}: CategoryBorderPickerProps) {
  const { t } = useTranslation()
  const labels = { dotted: t('Dotted'), dashed: t('Dashed'), solid: t('Solid') }
  return (
    <View
      role="radiogroup"
      aria-label={t('Border')}
      style={[styles.row, disabled && rowStyles.disabled]}
    >
      {(Object.keys(drawings) as CategoryBorder[]).map((border) => {
        const { box, height, shape } = drawings[border]
        const isChosen = border === value
        return (
          <Touchable
            key={border}
            role="radio"
            aria-checked={isChosen}
            label={labels[border]}
            disabled={disabled}
            onPress={() => !isChosen && onChangeBorder(border)}
            style={styles.option}
          >
            <Svg
              width={WIDTH}
              height={WIDTH * height}
              viewBox={box}
              fill="#ffffff"
              stroke={isChosen ? 'rgb(0, 144, 255)' : 'rgb(190, 213, 229)'}
              strokeWidth={isChosen ? 2 : 1}
              strokeLinejoin="miter"
            >
              {shape}
            </Svg>
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', paddingVertical: 8 },
  option: { minWidth: 88, height: 48, alignItems: 'center', justifyContent: 'center' },
})
