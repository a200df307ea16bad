import { useCallback, useMemo } from 'react'
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { DiscussionAttachment } from '../../../models/chats/discussionAttributes'
import { showAlert } from '../../../platform/alerts'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { deleteAttachment } from '../../../ui/files/deleteAttachment'
import { Divider } from '../../../ui/kit/Divider'
import { EmptyState } from '../../../ui/kit/EmptyState'
import { theme } from '../../../ui/kit/theme'
import { column, space } from '../../../ui/kit/tokens'
import { DiscussionAttachmentItem } from './DiscussionAttachmentItem'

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

/** Takes a file out of a chat. Only who has added it may. */
function useAttachmentRemoveHandler(discussion: DiscussionModel): (id: string) => void {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return useCallback(
    (id) => {
      const attachment = discussion.getAttachmentById(id)
      if (!attachment) return
      const isAllowed = () => {
        const isOwn = attachment.addedBy === entityManager.user?.id
        if (!isOwn) showAlert({ title: t('The app does not have the required permissions.') })
        return isOwn
      }
      deleteAttachment({ entityManager, t, owner: discussion, attachment, isAllowed })
    },
    [discussion, entityManager, t],
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.surface },
  list: { flexGrow: 1, paddingVertical: space.part },
})
