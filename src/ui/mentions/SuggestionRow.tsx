import { StyleSheet } from 'react-native'
import { Touchable } from '../kit/Touchable'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { Text } from '../widgets/Text'

export const MENTION_SUGGESTION_ROW_HEIGHT = 35

/** Somebody whom a text can mention. */
export function SuggestionRow({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Text numberOfLines={1} style={typography.body2}>
        {name}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    height: MENTION_SUGGESTION_ROW_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: space.inside,
  },
})
