import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import blocked from '../../../../assets/animations/chat/blocked.json'
import hidden from '../../../../assets/animations/chat/hidden.json'
import invited from '../../../../assets/animations/chat/invited.json'
import notFound from '../../../../assets/animations/chat/notFound.json'
import unavailable from '../../../../assets/animations/chat/unavailable.json'
import { named, Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import type { UserModel } from '../../../models/people/UserModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { getNavigation } from '../../../ui/kit/screen/navigation'
import { PeopleRejectInviteDialog } from './PeopleRejectInviteDialog'
import { StatePage } from './StatePage'
import { useShortName } from './useShortName'

interface StatePageProps {
  user: UserModel
}

const NAME_LENGTH = 160

const goBack = () => getNavigation()?.goBack()

export function PeopleHidden({ user }: StatePageProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const name = useShortName(user, NAME_LENGTH)
  return (
    <StatePage
      animation={hidden}
      title={t('Contact is hidden')}
      text={
        <Text>
          <Trans>
            {'You currently have '}
            <Text style={styles.strong}>{named({ name })}</Text>
            {' set to hidden'}
          </Trans>
        </Text>
      }
      buttons={[
        {
          kind: 'contained',
          label: t('Re-add contact'),
          onPress: () => entityManager.user?.reAddContact(entityManager, user.id),
        },
      ]}
    />
  )
}

/** The user has blocked them. */
export function PeopleBlocked({ user }: StatePageProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const name = useShortName(user, NAME_LENGTH)
  return (
    <StatePage
      animation={blocked}
      title={t('Contact is blocked')}
      text={
        <Text>
          <Trans>
            {'You currently have '}
            <Text style={styles.strong}>{named({ name })}</Text>
            {' blocked.'}
          </Trans>
        </Text>
      }
      buttons={[
        {
          kind: 'contained',
          label: t('Unblock Contact'),
          onPress: () => entityManager.user?.unblockContact(entityManager, user.id),
        },
        { label: t('Go back'), onPress: goBack },
      ]}
    />
  )
}

/** They have blocked the user. */
export function PeopleUnavailable({ user }: StatePageProps) {
  const { t } = useTranslation()
  const name = useShortName(user, NAME_LENGTH)
  return (
    <StatePage
      animation={unavailable}
      title={t('Contact is unavailable')}
      text={
        <Text>
          <Trans>
            {"You don't have access to "}
            <Text style={styles.strong}>{named({ name })}</Text>
            {'.'}
          </Trans>
        </Text>
      }
      buttons={[{ label: t('Go back'), onPress: goBack }]}
    />
  )
}

export function PeopleAcceptInvite({ user }: StatePageProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const name = useShortName(user, NAME_LENGTH)
  const userName = useShortName(user, 80)
  const [isRejecting, setIsRejecting] = useState(false)
  return (
    <>
      <StatePage
        animation={invited}
        title={t('Do you know {{name}}?', { name })}
        text={t('Click accept below to connect with each other')}
        buttons={[
          {
            kind: 'contained',
            label: t('Accept'),
            onPress: () => entityManager.user?.acceptContactInvite(entityManager, user.id),
          },
          {
            label: t("Don't know {{userName}}?", { userName }),
            onPress: () => setIsRejecting(true),
          },
        ]}
      />
      <PeopleRejectInviteDialog
        user={user}
        isVisible={isRejecting}
        onClose={() => setIsRejecting(false)}
      />
    </>
  )
}

export function PeopleNotFound() {
  const { t } = useTranslation()
  const showAll = () => getNavigation()?.navigate({ routeName: 'People' })
  return (
    <StatePage
      animation={notFound}
      title={t('Chat not found')}
      text={t('This chat may no longer exist or you may have an incorrect link')}
      buttons={[{ kind: 'contained', label: t('View all chats'), onPress: showAll }]}
    />
  )
}

const styles = StyleSheet.create({ strong: { fontWeight: '700' } })
