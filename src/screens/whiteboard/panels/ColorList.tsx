import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { BoardColours, type BoardStyle } from '../../../models/whiteboards/boardColours'
import { ChoiceLine } from './ChoiceLine'

interface ColorListProps {
  label: string
  data: readonly BoardStyle[]
  /** The one that is chosen now. */
  backgroundStyle: BoardStyle
  onSelect: (style: BoardStyle) => void
}

const getKey = ({ fill, stroke }: BoardStyle) => `${fill}:${stroke}`

/** Colours to choose from, each with that of its edge. */
export function ColorList({ backgroundStyle, ...line }: ColorListProps) {
  const { t } = useTranslation()
  return (
    <ChoiceLine
      {...line}
      getKey={getKey}
      getLabel={(number) => t('Colour {{number}}', { number })}
      isChosen={(style) => getKey(style) === getKey(backgroundStyle)}
      draw={({ fill, stroke }, isChosen) => (
        <View style={[styles.frame, isChosen && styles.chosen]}>
          <View
            style={[
              styles.swatch,
              { backgroundColor: fill ?? '#fff', borderColor: stroke ?? 'transparent' },
            ]}
          />
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  frame: { width: 48, height: 48, borderWidth: 4, borderRadius: 12, borderColor: 'transparent' },
  chosen: { borderColor: BoardColours.primaryColor },
  swatch: { width: 40, height: 40, borderWidth: 4, borderRadius: 8 },
})
