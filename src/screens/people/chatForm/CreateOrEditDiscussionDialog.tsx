import { type RefObject, useCallback, useMemo, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text, type TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PickedPerson } from '../../../models/chats/createDiscussion'
import type { UserModel } from '../../../models/people/UserModel'
import { showAlert } from '../../../platform/alerts'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { SearchField } from '../../../ui/fields/SearchField'
import { Button } from '../../../ui/kit/Button'
import { FullScreenDialog } from '../../../ui/kit/FullScreenDialog'
import { KEEPS_FOCUS } from '../../../ui/kit/focus/typingFocus'
import { IconButton } from '../../../ui/kit/IconButton'
import { useBackButton } from '../../../ui/kit/screen/useBackButton'
import { TopBarWrapper } from '../../../ui/kit/TopBarWrapper'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { BKTopBar } from '../../../ui/topbar/BKTopBar'
import { isAddress } from '../inviting/addresses'
import { ChatChoiceList } from './ChatChoiceList'
import { addPerson, listPeople, readTyped, removePerson } from './chatPicking'
import { DiscussionEditDetails } from './DiscussionEditDetails'
import { PickedPeople } from './PickedPeople'
import { type ChatFormOptions, useChatForm } from './useChatForm'
import { useGroupMembers } from './useGroupMembers'

interface CreateOrEditDiscussionDialogProps extends ChatFormOptions {
  isVisible: boolean
}

/** Picks the people of a chat, its name and its picture. */
export function CreateOrEditDiscussionDialog({
  isVisible,
  ...options
}: CreateOrEditDiscussionDialogProps) {
  const { t } = useTranslation()
  const isShown = useRef(isVisible)
  isShown.current = isVisible
  return (
    <FullScreenDialog
      isVisible={isVisible}
      onClose={options.onClose}
      label={options.discussion ? t('Edit Chat') : t('New Chat')}
      isScrollable={false}
    >
      <ChatForm {...options} isVisible={isShown} />
    </FullScreenDialog>
  )
}

/** Each opening begins anew, but for a name that was typed when the app ended. */
function ChatForm({ isVisible, ...options }: ChatFormOptions & { isVisible: RefObject<boolean> }) {
  const { discussion, onClose } = options
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const form = useChatForm(options, isVisible)
  const { picking, setPicking, progress, finish, open } = form
  const members = useGroupMembers(discussion)
  useForceRender(discussion, 'change:name change:avatarUrl')
  useForceRender(entityManager.getCollection('USER'), 'change:fullname')
  const people = useMemo(() => listPeople(picking, members), [picking, members])
  const [text, setText] = useState('')
  const field = useRef<TextInput>(null)
  const isSearching = text !== ''

  const clear = () => {
    setText('')
    field.current?.focus()
  }
  const add = useCallback(
    (person: PickedPerson) => {
      setPicking((now) => addPerson(now, person))
      setText('')
      // Who has searched for one person types the next.
      if (isSearching) field.current?.focus()
    },
    [setPicking, isSearching],
  )
  const addContact = useCallback((user: UserModel) => add({ user, isInvitee: false }), [add])
  const submit = () => {
    const typed = readTyped(text, people, entityManager)
    if (typed === 'SEARCH') return
    if (typeof typed === 'object') {
      add(typed)
      return
    }
    setText('')
    if (typed === 'BLANK') field.current?.blur()
    if (typed === 'ONESELF') showAlreadyInChat()
  }
  const showAlreadyInChat = () =>
    showAlert({
      title: t("You're already in the chat"),
      message: t(
        "When you create a new chat, you're automatically added as a member. To make notes for yourself, you can tap your avatar on the main chat screen.",
      ),
      buttons: [
        {
          text: t('View my notes'),
          onPress: () => entityManager.user && open(entityManager.user.getPersonalDiscussionId()),
        },
        { text: t('Got it') },
      ],
    })

  const bar = (
    <BKTopBar
      label={discussion ? t('Edit Chat') : t('New Chat')}
      leftIcon={progress ? undefined : 'close'}
      onPressLeftIcon={onClose}
      rightActions={[
        !progress &&
          finish && {
            key: discussion ? 'save' : 'start',
            label: discussion ? t('SAVE') : t('START'),
            show: 'always',
            onPress: finish,
          },
      ]}
    />
  )
  if (progress) {
    return (
      <>
        <TopBarWrapper>{bar}</TopBarWrapper>
        <Waiting {...progress} onCancel={form.giveUp} />
      </>
    )
  }
  return (
    <>
      <TopBarWrapper>
        {bar}
        {!isSearching && people.length > 1 && (
          <DiscussionEditDetails
            discussion={discussion}
            name={form.name}
            memberNames={people.map((user) => user.getDisplayName())}
            picture={form.picture}
            onChangeName={form.setName}
            onChangePicture={form.setPicture}
          />
        )}
        {!isSearching && people.length > 0 && (
          <PickedPeople
            people={people}
            fixedIds={[entityManager.user?.id, discussion?.get('createdBy')]}
            showsEnd={picking.people.length > 0}
            onRemove={(user) => setPicking((now) => removePerson(now, user, members))}
          />
        )}
        <SearchField
          ref={field}
          autoFocus
          value={text}
          placeholder={
            discussion
              ? t('Enter email or contact name')
              : t('Enter an email, contact or group chat name')
          }
          onChangeText={setText}
          onSubmit={submit}
          // The button that clears stands below, beside the one that adds.
          canClear={false}
        >
          {isSearching && (
            <View {...KEEPS_FOCUS} style={styles.buttons}>
              <IconButton icon="close-circle" label={t('Clear')} onPress={clear} />
              {isAddress(text) && <IconButton icon="plus" label={t('Add')} onPress={submit} />}
            </View>
          )}
        </SearchField>
      </TopBarWrapper>
      <ChatChoiceList
        text={text.trim()}
        people={people}
        withChats={!discussion}
        onOpen={open}
        onAdd={addContact}
        onAddAddress={isAddress(text) ? submit : null}
      />
    </>
  )
}

interface WaitingProps {
  percentComplete?: number
  onCancel: () => void
}

/** The server may be out of reach, so there is a way back. */
function Waiting({ percentComplete, onCancel }: WaitingProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  useBackButton(true, onCancel)
  return (
    <View style={styles.waiting}>
      <ActivityIndicator aria-label={t('Loading…')} size="small" color={colors.primary} />
      {percentComplete !== undefined && (
        <Text style={typography.body1}>{`${percentComplete}%`}</Text>
      )}
      <Button label={t('CANCEL')} onPress={onCancel} />
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.part },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.part },
})
