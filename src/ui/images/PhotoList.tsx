import type { ReactElement } from 'react'
import { ActivityIndicator, FlatList, StyleSheet, Text } from 'react-native'
import { named, Trans } from '../../i18n/Trans'
import { column, space } from '../kit/tokens'
import { typography } from '../kit/typography'
import type { PhotoSearchState } from './PhotoSearch'
import type { Photo } from './readPhotos'
import { UnsplashResultListItem } from './UnsplashResultListItem'

interface PhotoListProps {
  search: PhotoSearchState
  onEnd: () => void
  onSelect: (photo: Photo) => void
}

/** What a search has found so far, and how it stands. */
export function PhotoList({ search, onEnd, onSelect }: PhotoListProps) {
  return (
    <FlatList
      data={search.results}
      extraData={search.searching}
      // A photo may come on two pages when others are added meanwhile.
      keyExtractor={({ id }, index) => `${index} ${id}`}
      renderItem={({ item }) => <UnsplashResultListItem result={item} onPressImage={onSelect} />}
      keyboardShouldPersistTaps="handled"
      onEndReached={onEnd}
      onEndReachedThreshold={0.25}
      ListHeaderComponent={drawCount(search)}
      ListEmptyComponent={drawNothingFound(search)}
      ListFooterComponent={search.searching ? <ActivityIndicator size="small" /> : null}
      contentContainerStyle={styles.list}
    />
  )
}

function drawCount({ searchTerm, totalResults }: PhotoSearchState): ReactElement | null {
  if (!searchTerm || totalResults === 0) return null
  return (
    <Text style={[typography.body2, styles.note]}>
      <Trans>
        {named({ totalResults })}
        {' results for '}
        <Text style={styles.term}>{named({ searchTerm })}</Text>
      </Trans>
    </Text>
  )
}

function drawNothingFound(search: PhotoSearchState): ReactElement | null {
  const { searchTerm, searching, totalResults } = search
  if (!searchTerm || (searching && totalResults === 0)) return null
  return (
    <Text style={[typography.body2, styles.note]}>
      <Trans>
        {'No results for '}
        <Text style={styles.term}>{named({ searchTerm })}</Text>
      </Trans>
    </Text>
  )
}

const styles = StyleSheet.create({
  list: { ...column.text, padding: space.edge, gap: space.edge },
  note: { color: '#3c3f43', textAlign: 'center' },
  term: { fontWeight: 'bold' },
})
