import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { Picture } from '../../../ui/kit/Picture'
import { space } from '../../../ui/kit/tokens'
import { Loader } from '../../../ui/widgets/Loader'
import { CardText } from './CardText'
import { DropHint } from './DropMessage'
import { describeFile } from './describeFile'
import { ItemMeta } from './ItemMeta'
import { readLink } from './readLink'
import { useUploaderListener } from './useUploaderListener'

interface BoardItemAttachmentProps {
  item: ProjectBoardItemModel
  /** Whether others can be dropped on it. */
  useDrop?: boolean
}

/** A file or a link. */
export const BoardItemAttachment = memo(({ item, useDrop = true }: BoardItemAttachmentProps) => {
  useForceRender(item, 'change:attachments change:data change:version')
  const type = item.getType()
  return (
    <View style={styles.card}>
      {type === 'attachment' && <AttachmentFileCard item={item} />}
      {type === 'link' && <AttachmentLinkCard item={item} />}
      <ItemMeta item={item} />
      {useDrop && <DropHint id={item.id} />}
    </View>
  )
})

function AttachmentFileCard({ item }: { item: ProjectBoardItemModel }) {
  const { t } = useTranslation()
  const { title, extension, description } = describeFile(item, t)
  const { loading } = useUploaderListener(item.id)
  if (loading) return <Loader size="small" />
  return (
    <>
      <FilePlaceholder text={extension} />
      <AttachmentCardMeta title={title} description={description} />
    </>
  )
}

/** Stands for a file that has no picture. */
const FilePlaceholder = ({ text }: { text: string }) => (
  <View style={styles.panel}>
    <View style={[styles.square, styles.outer]}>
      <View style={[styles.square, styles.inner]}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.text}>
          {text}
        </Text>
      </View>
    </View>
  </View>
)

function AttachmentLinkCard({ item }: { item: ProjectBoardItemModel }) {
  const { t } = useTranslation()
  const { url, title, description, image } = readLink(item)
  return (
    <>
      <Picture uri={image} icon="link" resizeMode="cover" style={styles.preview} />
      <AttachmentCardMeta title={title || url} description={description || t('Hyperlink')} />
    </>
  )
}

const AttachmentCardMeta = ({ title, description }: { title: string; description: string }) => (
  <View style={styles.meta}>
    <CardText title={title} description={description} />
  </View>
)

const CORNER = 17

const styles = StyleSheet.create({
  card: {
    width: '100%',
    height: '100%',
    borderRadius: CORNER + 1,
    borderWidth: 1,
    borderColor: '#d5e2ed',
    backgroundColor: '#fff',
  },
  preview: {
    flex: 1,
    borderRadius: 0,
    borderTopStartRadius: CORNER,
    borderTopEndRadius: CORNER,
    backgroundColor: '#fff',
  },
  meta: {
    paddingHorizontal: space.inside,
    paddingTop: space.part,
    paddingBottom: 14,
    borderTopWidth: 1,
    borderTopColor: '#d5e2ed',
    borderBottomStartRadius: CORNER,
    borderBottomEndRadius: CORNER,
    backgroundColor: '#fff',
  },
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderTopStartRadius: CORNER,
    borderTopEndRadius: CORNER,
    backgroundColor: '#eef1f5',
  },
  square: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: '#fff' },
  outer: { width: 84, height: 84, borderRadius: 10 },
  inner: { width: 78, height: 78, paddingHorizontal: 4, borderRadius: 8 },
  text: { fontSize: 18, fontWeight: '600', color: '#868f9e' },
})
