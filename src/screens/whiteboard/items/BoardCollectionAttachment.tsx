import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { radius, space } from '../../../ui/kit/tokens'
import { useDrop } from '../canvas/WhiteboardContext'
import { BoardCollectionContainer } from './BoardCollectionContainer'
import { CardText } from './CardText'
import { describeFile } from './describeFile'
import { ItemMeta } from './ItemMeta'
import { ItemRows } from './ItemRows'
import { ItemTitle } from './ItemTitle'
import { readLink } from './readLink'
import { useChildItems } from './useChildItems'

type ItemProps = { item: ProjectBoardItemModel }

export function BoardCollectionAttachment({ item }: ItemProps) {
  const entries = useChildItems(item)
  const { isOver } = useDrop(item.id)
  return (
    <BoardCollectionContainer item={item} highlighted={isOver} style={styles.frame}>
      <ItemTitle item={item} />
      {entries.length > 0 && (
        <ItemRows
          owner={item}
          items={entries}
          renderRow={renderEntry}
          style={styles.panel}
          contentStyle={styles.entries}
        />
      )}
      <ItemMeta item={item} />
    </BoardCollectionContainer>
  )
}

const renderEntry = (item: ProjectBoardItemModel) => <CollectionEntry item={item} />

function CollectionEntry({ item }: ItemProps) {
  useForceRender(item, 'change:attachments change:data change:type')
  const type = item.getType()
  return (
    <View style={styles.entry}>
      {type === 'link' && <CollectionLinkEntry item={item} />}
      {type === 'attachment' && <CollectionFileEntry item={item} />}
    </View>
  )
}

function CollectionLinkEntry({ item }: ItemProps) {
  const { t } = useTranslation()
  return <CardText titleLines={2} title={readLink(item).url} description={t('Hyperlink')} />
}

function CollectionFileEntry({ item }: ItemProps) {
  const { t } = useTranslation()
  const { title, description } = describeFile(item, t)
  return <CardText titleLines={2} title={title} description={description} />
}

const styles = StyleSheet.create({
  frame: { borderColor: '#d5e2ed' },
  panel: {
    flexGrow: 0,
    flexShrink: 1,
    maxHeight: 190,
    marginHorizontal: space.part,
    marginBottom: space.inside,
    borderRadius: radius.field,
    backgroundColor: '#f1f4f8',
  },
  entries: { gap: 10, padding: space.part },
  entry: {
    minHeight: 52,
    paddingHorizontal: space.inside,
    paddingVertical: space.part,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
})
