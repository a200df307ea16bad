import { useCallback, useMemo } from 'react'
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native'
import type { DiscussionAttachment, DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { Divider } from '../../../ui/kit/Divider'
import { EmptyState } from '../../../ui/kit/EmptyState'
import { theme } from '../../../ui/kit/theme'
import { column, space } from '../../../ui/kit/tokens'
import { DiscussionAttachmentItem } from './DiscussionAttachmentItem'
import { useAttachmentRemoveHandler } from './useAttachmentRemoveHandler'

/** All files of a chat, the newest first. */
export function DiscussionAttachmentsTab({ discussion }: { discussion: DiscussionModel }) {
  const remove = useAttachmentRemoveHandler(discussion)
  const held = useEntityValue(discussion, 'change:attachments', () => discussion.get('attachments'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: they are sorted again when others are held
  const files = useMemo(() => discussion.getAttachments(), [discussion, held])
  const renderItem: ListRenderItem<DiscussionAttachment> = useCallback(
    ({ item }) => (
      <DiscussionAttachmentItem attachment={item} discussion={discussion} onPressDelete={remove} />
    ),
    [discussion, remove],
  )
  return (
    <View style={styles.page}>
      <FlatList
        role="list"
        data={files}
        keyExtractor={({ _id }) => _id}
        renderItem={renderItem}
        ItemSeparatorComponent={Line}
        ListEmptyComponent={<EmptyState drawing="files" />}
        contentContainerStyle={[column.text, styles.list]}
      />
    </View>
  )
}

const Line = () => <Divider inset={68} />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.surface },
  list: { flexGrow: 1, paddingVertical: space.part },
})
