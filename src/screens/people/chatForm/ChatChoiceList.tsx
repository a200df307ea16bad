import { useCallback, useState } from 'react'
import { SectionList, StyleSheet } from 'react-native'
import type { EntityManager } from '../../../entities/EntityManager'
import { useTranslation } from '../../../i18n/useTranslation'
import { DiscussionModel } from '../../../models/chats/DiscussionModel'
import type { UserModel } from '../../../models/people/UserModel'
import { useLiveList } from '../../../ui/base/useLiveList'
import { useFoundCount } from '../../../ui/fields/useFoundCount'
import { Checkbox } from '../../../ui/kit/Checkbox'
import { EmptyState } from '../../../ui/kit/EmptyState'
import { KEEPS_FOCUS } from '../../../ui/kit/focus/typingFocus'
import { ListHeader } from '../../../ui/kit/ListHeader'
import { ListItem } from '../../../ui/kit/ListItem'
import { MaterialIcon } from '../../../ui/kit/MaterialIcon'
import { column, space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { listArea } from '../../../ui/kit/window/lowWindow'
import { useListTop } from '../../../ui/lists/useListTop'
import { normaliseAddress } from '../inviting/addresses'
import { DiscussionListItem } from '../rows/DiscussionListItem'
import { PeopleListItem } from '../rows/PeopleListItem'
import { findChats, findContacts } from './chatChoices'

interface ChatChoiceListProps {
  text: string
  /** Those who will be in the chat. */
  people: readonly UserModel[]
  /** Offers chats that exist already, too. */
  withChats: boolean
  onOpen: (discussionId: string) => void
  onAdd: (user: UserModel) => void
  /** Adds whoever has the typed address; null unless it is one. */
  onAddAddress: (() => void) | null
}

type Choice = DiscussionModel | UserModel

const TYPES = ['DISCUSSION', 'USER'] as const
const FIRST_CHATS = 3

/** Whether an address is that of a contact, who has a row already. */
const isOf = (address: string, choice: Choice): boolean =>
  !(choice instanceof DiscussionModel) &&
  normaliseAddress(choice.get('email')) === normaliseAddress(address)

/** The people who can be added to a chat, and the chats that may be the one that is meant. */
export function ChatChoiceList({
  text,
  people,
  withChats,
  onOpen,
  onAdd,
  onAddAddress,
}: ChatChoiceListProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const [showsAll, setShowsAll] = useState(false)
  const { key, onScroll } = useListTop(text)
  const read = useCallback(
    (entityManager: EntityManager) => [
      { id: 'chats', data: withChats ? findChats(text, people, entityManager) : [] },
      { id: 'contacts', data: findContacts(text, people, entityManager) },
    ],
    [text, people, withChats],
  )
  const [chats, contacts] = useLiveList<Choice>(TYPES, read)
  const count = chats?.data.length ?? 0
  const hasRow = contacts?.data.some((choice) => isOf(text, choice))
  const onAddNew = hasRow ? null : onAddAddress
  useFoundCount(text, count + (contacts?.data.length ?? 0) + (onAddNew ? 1 : 0))
  const sections = [
    {
      key: 'existing-discussions',
      title: t('Existing Chats ({{chatsCount}})', { chatsCount: count }),
      data: chats?.data.slice(0, showsAll ? count : FIRST_CHATS) ?? [],
      right: count > FIRST_CHATS && (
        <Checkbox label={t('Show all')} isChecked={showsAll} onChange={setShowsAll} />
      ),
    },
    {
      key: 'current-or-invited-contacts',
      title: t('Contacts'),
      data: contacts?.data ?? [],
      right: null,
    },
  ].filter(({ data }) => data.length > 0)
  const newAddress = onAddNew && (
    <ListItem
      icon="email-outline"
      title={text}
      right={<MaterialIcon name="plus" size={24} color={colors.quiet} />}
      onPress={onAddNew}
    />
  )
  return (
    <SectionList<Choice, (typeof sections)[number]>
      key={key}
      onScroll={onScroll}
      {...listArea}
      {...KEEPS_FOCUS}
      sections={sections}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      stickySectionHeadersEnabled={false}
      contentContainerStyle={[column.text, styles.list]}
      ListHeaderComponent={newAddress}
      ListEmptyComponent={
        newAddress ? null : <EmptyState drawing="people" text={t('No Results')} />
      }
      renderSectionHeader={({ section: { title, right } }) => (
        <ListHeader title={title} right={right} />
      )}
      renderItem={({ item }) =>
        item instanceof DiscussionModel ? (
          <DiscussionListItem discussion={item} showOpenLabel onPress={onOpen} />
        ) : (
          <PeopleListItem
            user={item}
            type="ADD"
            divider={false}
            showFavourite={false}
            onPress={onAdd}
          />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingBottom: space.edge },
})
