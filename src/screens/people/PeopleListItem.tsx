import { memo, useMemo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import type { UserModel } from '../../models/people/UserModel'
import { Avatar } from '../../ui/avatar/Avatar'
import { withBoundary } from '../../ui/base/Boundary'
import { useEntity } from '../../ui/base/useEntity'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { useForceRender } from '../../ui/base/useForceRender'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import { Button } from '../../ui/kit/Button'
import { useSinglePress } from '../../ui/kit/press/useSinglePress'
import { rowStyles } from '../../ui/kit/rowStyles'
import { Touchable, type TouchableProps } from '../../ui/kit/Touchable'
import { useTheme } from '../../ui/kit/useTheme'
import { brokenRow } from '../../ui/lists/brokenRow'
import { LinkRun } from '../../ui/markup/LinkRun'
import { TickRow } from '../../ui/people/TickRow'
import { RowLines } from './RowLines'
import { resendInvite } from './resendInvite'
import { rowLook } from './rowLook'
import { useMessagePreview } from './useMessagePreview'

export interface PeopleListItemProps {
  /** May be somebody without an account. */
  user: UserModel
  type: 'ADD' | 'NONE' | 'UNBLOCK' | 'SELECT'
  /** For a row that can be ticked. */
  selected?: boolean
  divider?: boolean
  showFavourite?: boolean
  /** The press on the row, or on its button. */
  onPress?: (user: UserModel) => void
}

/** A person in a list: somebody to add, to invite, or to let back in. It follows the person by itself. */
export const PeopleListItem = memo(
  withBoundary('person', PlainPeopleListItem, ({ user }) => user, brokenRow),
)

function PlainPeopleListItem(props: PeopleListItemProps) {
  const { user, type, selected = false, divider = true, showFavourite = true, onPress } = props
  const { t } = useTranslation()
  const { colors } = useTheme()
  const add = useSinglePress(() => onPress?.(user))
  const me = useEntityManager().user
  const isOwn = user.id === me?.id
  const { isUnread, ...news } = useNews(user)
  const isFavourite = useEntityValue(
    me,
    'change:contacts',
    () => me?.getContact(user.id)?.favourite === true,
  )
  const style = [
    rowStyles.row,
    rowLook.row,
    isUnread && rowLook.unread,
    divider && (isOwn ? rowLook.ownLine : rowLook.line),
  ]
  const resending = useResendAction(user)
  const name = user.getDisplayName()
  const lines = (
    <RowLines
      picture={<Avatar key={user.id} user={user} diameter={40} />}
      name={isOwn ? t('{{name}} (Me)', { name }) : name}
      star={showFavourite && isFavourite && '#ee9900'}
      isUnread={isUnread}
      {...news}
    />
  )
  if (type === 'SELECT' && !isOwn) {
    return (
      <TickRow user={user} isSelected={selected} onSelect={onPress} style={style}>
        {lines}
      </TickRow>
    )
  }
  if (type === 'ADD' && !isOwn) {
    return (
      <Touchable {...resending} onPress={add} style={style}>
        {lines}
        <WrapperIcon name="add" size={24} color={colors.quiet} />
      </Touchable>
    )
  }
  return (
    <View style={style}>
      {lines}
      {type === 'UNBLOCK' && !isOwn && (
        <Button label={t('Unblock')} color={colors.problem} onPress={() => onPress?.(user)} />
      )}
    </View>
  )
}

/** The second line: what the person wrote last, that their answer is awaited, or their address. */
function useNews(user: UserModel) {
  const me = useEntityManager().user
  useForceRender(user, 'change:fullname change:status change:email')
  const { text, isUnread } = useMessagePreview(useDirectChat(user))
  const isInvited = useEntityValue(
    me,
    'change:contacts',
    () => me?.hasContactReceivedInvite(user.id) === true,
  )
  if (text && !user.isPendingUser()) return { text, isUnread }
  if (isInvited) return { text: <Awaited user={user} />, textLines: 0, isUnread }
  return { text: user.get('email'), isUnread }
}

function useDirectChat(user: UserModel) {
  const ownId = useEntityManager().user?.id ?? ''
  const chatId = useMemo(() => generateDiscussionUuid([ownId, user.id]), [ownId, user.id])
  return useEntity('DISCUSSION', chatId)
}

type ResendAction = Pick<TouchableProps, 'accessibilityActions' | 'onAccessibilityAction'>

/** Phones' screen readers take a row that can be pressed as a whole, without the link in it. */
function useResendAction(user: UserModel): ResendAction {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user: me } = entityManager
  if (!user.isPendingUser() || !me?.hasContactReceivedInvite(user.id)) return {}
  return {
    accessibilityActions: [{ name: 'resend', label: t('Resend Invite') }],
    onAccessibilityAction: ({ nativeEvent }) => {
      if (nativeEvent.actionName === 'resend') resendInvite(user.id, entityManager, t)
    },
  }
}

/** Somebody with an account answers by themselves; only who has none needs the invitation. */
function Awaited({ user }: { user: UserModel }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const resend = () => resendInvite(user.id, entityManager, t)
  const words = t('Awaiting response')
  if (!user.isPendingUser()) return words
  return (
    <Text>
      {`${words} `}
      <LinkRun onPress={resend} style={styles.link}>
        {t('Resend Invite')}
      </LinkRun>
    </Text>
  )
}

const styles = StyleSheet.create({
  link: { color: '#3c8ff7', textDecorationLine: 'underline' },
})
