import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { BoardColours } from '../../../models/whiteboards/boardColours'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { BoxShape } from '../items/BoxShape'
import { ChoiceLine } from './ChoiceLine'

type Shape = ProjectBoardItemAttributes['boxShape']

interface ShapeListProps {
  label: string
  data: readonly Shape[]
  /** The one that is chosen now. */
  shape: Shape
  onSelect: (shape: Shape) => void
}

/** Outlines to choose from. */
export function ShapeList({ shape: chosen, ...line }: ShapeListProps) {
  const { t } = useTranslation()
  return (
    <ChoiceLine
      {...line}
      getKey={(shape) => shape}
      getLabel={(number) => t('Shape {{number}}', { number })}
      isChosen={(shape) => shape === chosen}
      draw={(shape, isChosen) => (
        <View style={styles.place}>
          <View style={styles.shape}>
            <BoxShape
              shape={shape}
              fill="#EBEBEB"
              stroke={isChosen ? BoardColours.primaryColor : '#B2B2B2'}
              strokeWidth={5}
            />
          </View>
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  // As large as a finger.
  place: { paddingVertical: 4, paddingStart: 4 },
  shape: { width: 52, height: 40 },
})
