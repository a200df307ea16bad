import { StyleSheet, Text, View } from 'react-native'
import emptyAnimation from '../../../../assets/animations/mindMaps/empty.json'
import { named, Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import { VectorAnimation } from '../../../ui/animation/VectorAnimation'
import type { DocumentView } from '../../../ui/documents/lists/documentViews'
import { CreateLink, EmptyList, emptyText } from '../../../ui/documents/lists/EmptyList'
import { usePictureHeight } from '../../../ui/kit/usePictureHeight'
import { activeMaps, findMapList } from './mapLists'

/** Of the drawing's width to its height. */
const RATIO = 326 / 197

interface NoPapersProps {
  view: DocumentView
  /** What the user looks for. */
  searchTerm: string
  onPressNewPaper: () => void
}

/** Stands in the place of an empty list of mind maps. */
export function NoPapers({ view, searchTerm, onPressNewPaper }: NoPapersProps) {
  const { t } = useTranslation()
  if (searchTerm !== '') {
    return (
      <EmptyList icon={(findMapList(view) ?? activeMaps).icon}>
        <Text style={emptyText}>
          <Trans>
            {'No results for '}
            <Text style={styles.term}>{named({ searchTerm })}</Text>
          </Trans>
        </Text>
      </EmptyList>
    )
  }
  if (view === 'ACTIVE') {
    return (
      <EmptyList icon={<Growing />} title={t('No active Mind Maps')}>
        <Text style={emptyText}>
          <Trans>
            <CreateLink onPress={onPressNewPaper}>Create a Mind Map</CreateLink>
            {' to start brainstorming.'}
          </Trans>
        </Text>
      </EmptyList>
    )
  }
  if (view === 'ARCHIVED') {
    return (
      <EmptyList icon="archive" title={t('No archived Mind Maps')}>
        <Text style={emptyText}>
          {t('Archive Mind Maps when you are finished working on them.')}
        </Text>
      </EmptyList>
    )
  }
  if (view !== 'TEMPLATES') return null
  return (
    <EmptyList icon="template" title={t('No templates')}>
      <Text style={emptyText}>
        <Trans>
          {"You don't have any personal templates. "}
          <CreateLink onPress={onPressNewPaper}>Create a template</CreateLink>
          {'.'}
        </Trans>
      </Text>
    </EmptyList>
  )
}

function Growing() {
  const maxWidth = usePictureHeight(300, 330) * RATIO
  return (
    <View style={[styles.animation, { maxWidth }]}>
      <VectorAnimation source={emptyAnimation} isPlaying />
    </View>
  )
}

const styles = StyleSheet.create({
  animation: { width: '100%', aspectRatio: RATIO },
  term: { fontWeight: 'bold' },
})
