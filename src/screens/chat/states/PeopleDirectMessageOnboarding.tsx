import { Text } from 'react-native'
import talk from '../../../../assets/animations/help/people/talk.json'
import { Trans } from '../../../i18n/Trans'
import { useTranslation } from '../../../i18n/useTranslation'
import type { IconName } from '../../../ui/icons/BKIcons'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { usePictureHeight } from '../../../ui/kit/usePictureHeight'
import { OnePageGuide } from '../../../ui/onboarding/OnePageGuide'

/** Tells of the tasks in a chat, once. */
export function PeopleDirectMessageOnboarding({ onDismiss }: { onDismiss: () => void }) {
  const { t } = useTranslation()
  return (
    <OnePageGuide
      trackedAs="OB view [people send & receive]"
      animationSource={talk}
      height={usePictureHeight(220, 420)}
      title={t('Direct message')}
      text={
        <Text>
          <Trans>
            {'Add tasks to messages using '}
            <Icon name="insert_tasks" color="#57C7FF" />
            {" and view tasks that you've sent and received by selecting the"}{' '}
            <Icon name="sent_small" color="#6FD26C" />
            {' &'} <Icon name="received_small" color="#57C7FF" />
            {' icons.'}
          </Trans>
        </Text>
      }
      onDismiss={onDismiss}
      takesFocus={false}
    />
  )
}

const Icon = ({ name, color }: { name: IconName; color: string }) => (
  <FontIcon name={name} size={16} color={color} />
)
