import { StyleSheet, Text } from 'react-native'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'

interface CardTextProps {
  title: string
  /** How many it takes at most. */
  titleLines?: number
  description: string
}

/** What is written on the card of a file or a link. */
export const CardText = ({ title, titleLines = 1, description }: CardTextProps) => (
  <>
    <Text numberOfLines={titleLines} style={typography.subtitle2}>
      {title}
    </Text>
    <Text numberOfLines={1} style={styles.description}>
      {description}
    </Text>
  </>
)

const styles = StyleSheet.create({
  description: {
    ...typography.caption,
    fontSize: 12,
    fontStyle: 'italic',
    color: theme.colors.quiet,
  },
})
