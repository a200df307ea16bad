import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import type { EntityManager } from '../../entities/EntityManager'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useLiveRows } from '../../ui/base/useLiveList'
import { SearchField } from '../../ui/fields/SearchField'
import { useFoundCount } from '../../ui/fields/useFoundCount'
import { EmptyState } from '../../ui/kit/EmptyState'
import { PageProgress } from '../../ui/page/PageProgress'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { useIsSlow } from '../../ui/page/useIsSlow'
import { Picker } from '../../ui/pickers/Picker'
import { PartialHits } from '../../ui/search/PartialHits'
import type { SearchState, SearchType } from '../../ui/search/SearchSession'
import { useSearchSession } from '../../ui/search/useSearchSession'
import { getStyleColors } from '../../ui/theme/ThemeRegistry'
import { Loader } from '../../ui/widgets/Loader'
import { type Hit, HitList } from './HitList'

const TYPES = { TASK: ['TASK'], PAPER_ITEM: ['PAPER_ITEM'] } as const

/** The hits that are still there. */
function useHits({ ids, searchType }: SearchState): readonly Hit[] {
  const read = useCallback(
    (entityManager: EntityManager) => {
      const all = entityManager.getCollection(searchType)
      return ids.map((id) => all.get(id)).filter((hit): hit is Hit => hit !== undefined)
    },
    [ids, searchType],
  )
  return useLiveRows(TYPES[searchType], read)
}

/** Finds tasks and the branches of mind maps by their words. */
export function SearchScreen({ navigation }: ScreenProps<'Search'>) {
  const { t } = useTranslation()
  const session = useSearchSession()
  const { state } = session
  const hits = useHits(state)
  const isSlow = useIsSlow(state.isLoading)
  useFoundCount(state.searchTerm, state.isLoading ? undefined : hits.length)
  const top = (
    <>
      <SearchField
        autoFocus
        placeholder={t('Search for...')}
        value={state.searchTerm}
        onChangeText={(text) => session.changeTerm(text)}
        canClear={hits.length > 0}
      >
        <View style={styles.picker}>
          <Picker<SearchType>
            label={t('Search in')}
            items={[
              { value: 'TASK', label: t('Tasks') },
              { value: 'PAPER_ITEM', label: t('Branches') },
            ]}
            selectedValue={state.searchType}
            onValueChange={(searchType) => session.changeType(searchType)}
          />
        </View>
      </SearchField>
      <PartialHits session={session} />
    </>
  )
  return (
    <ScreenPage title={t('Search')} width="window" bar={{ leftAction: 'BACK' }} top={top}>
      {/* Earlier hits stay until the next ones come. */}
      <PageProgress isRunning={state.isLoading && hits.length > 0} />
      {hits.length > 0 ? (
        <HitList
          hits={hits}
          query={state.query}
          searchTerm={state.searchTerm}
          isLoadingMore={state.isLoadingMore}
          navigation={navigation}
          onEndReached={() => session.loadMore()}
        />
      ) : isSlow ? (
        <Loader color={getStyleColors('STYLE_10').group.uiFill} />
      ) : (
        !state.isLoading && <EmptyState drawing="search" text={t('No Results')} />
      )}
    </ScreenPage>
  )
}

// Longer words in other languages take more.
const styles = StyleSheet.create({ picker: { minWidth: 120 } })
