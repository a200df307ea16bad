import { StyleSheet, Text } from 'react-native'
import { elevation } from '../kit/motion/elevation'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'

/** What a round button does, beside it and over whatever lies there. */
export const ButtonWord = ({ children }: { children: string }) => (
  <Text numberOfLines={1} style={[typography.subtitle2, styles.word]}>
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
