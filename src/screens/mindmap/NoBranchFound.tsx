import { StyleSheet, Text } from 'react-native'
import { named, Trans } from '../../i18n/Trans'
import { EmptyState } from '../../ui/kit/EmptyState'

/** In the place of a list of branches in which a search finds nothing. */
export const NoBranchFound = ({ searchTerm }: { searchTerm: string }) => (
  <EmptyState
    drawing="search"
    text={
      <Text>
        <Trans>
          {'No branches were found for '}
          <Text style={styles.strong}>{named({ searchTerm })}</Text>
        </Trans>
      </Text>
    }
  />
)

const styles = StyleSheet.create({ strong: { fontWeight: 'bold' } })
