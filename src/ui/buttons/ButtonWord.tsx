import { StyleSheet, Text } from 'react-native'
import { elevation } from '../kit/motion/elevation'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'

interface ButtonWordProps {
  children: string
  /** Where it isn't a part of its button: does the same. */
  onPress?: () => void
}

/** What a round button does, beside it and over whatever lies there. */
export const ButtonWord = ({ children, onPress }: ButtonWordProps) => (
  <Text numberOfLines={1} onPress={onPress} style={[typography.subtitle2, styles.word]}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  word: {
    paddingVertical: space.line,
    paddingHorizontal: space.inside,
    borderRadius: 14,
    backgroundColor: '#fff',
    overflow: 'hidden',
    ...elevation(1),
  },
})
