import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { findMatches } from '../../text/matches'
import { Text } from '../widgets/Text'

/** Around a match. A line that could end there would leave a mark without a word behind. */
const NO_BREAK_SPACE = '\u00a0'

/** The text with the words of a search marked in it. An empty text is returned as it is. */
export function highlightMatches(text: string | null | undefined, query: string): ReactNode {
  if (!text) return text
  const runs: ReactNode[] = []
  let end = 0
  for (const match of findMatches(text, query)) {
    runs.push(
      <Text key={`before ${match.start}`}>{text.slice(end, match.start)}</Text>,
      <Text key={match.start} style={styles.match}>
        {NO_BREAK_SPACE + text.slice(match.start, match.end) + NO_BREAK_SPACE}
      </Text>,
    )
    end = match.end
  }
  return [...runs, <Text key="rest">{text.slice(end)}</Text>]
}

const styles = StyleSheet.create({
  match: { color: '#fff', backgroundColor: '#3e3e3e' },
})
