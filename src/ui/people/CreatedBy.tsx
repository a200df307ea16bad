import { memo } from 'react'
import { StyleSheet, Text } from 'react-native'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import { DateUtils } from '../../i18n/DateUtils'
import { named, Trans } from '../../i18n/Trans'
import { withinSentence } from '../../i18n/withinSentence'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import { clipText } from '../../text/clipText'
import { keepOrder } from '../../text/keepOrder'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { useShortDate } from '../base/useShortDate'
import { useUser } from '../base/useUser'
import type { Navigation } from '../kit/screen/navigation'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { LinkRun } from '../markup/LinkRun'
import type { LinkRunProps } from '../markup/linkRunProps'

interface CreatedByProps {
  createdBy: string | null | undefined
  createdAt: string
  navigation: Pick<Navigation, 'navigate'>
}

/**
 * Who made something, and when. Their name opens the chat with them, one's own the personal notes; visitors of a
 * public map have neither.
 */
export const CreatedBy = memo(({ createdBy, createdAt, navigation }: CreatedByProps) => {
  const { colors } = useTheme()
  const { user } = useEntityManager()
  const ownId = user?.id ?? ''
  const creator = useUser(createdBy)
  useForceRender(creator, 'change:fullname')

  const createdAtText = withinSentence(useShortDate(createdAt))
  const openChat = () => {
    const userIds = createdBy === ownId ? [ownId] : [ownId, createdBy ?? '']
    navigation.navigate(getEntityRoute('People', generateDiscussionUuid(userIds)))
  }
  const link = { onPress: user?.isAnonUser() ? undefined : openChat }
  // English puts no "on" before "Today".
  const isNamedDay = DateUtils.isNamedDay(createdAt)
  return (
    <Text style={[typography.body2, styles.line, { color: colors.onSurface }]}>
      {createdBy === ownId ? (
        isNamedDay ? (
          <Trans>
            Created by <Name {...link}>You</Name>, {named({ createdAtText })}
          </Trans>
        ) : (
          <Trans>
            Created by <Name {...link}>You</Name> on {named({ createdAtText })}
          </Trans>
        )
      ) : creator ? (
        isNamedDay ? (
          <Trans>
            Created by{' '}
            <Name {...link}>
              {named({ label: keepOrder(clipText(creator.getDisplayName(), 20)) })}
            </Name>
            , {named({ createdAtText })}
          </Trans>
        ) : (
          <Trans>
            Created by{' '}
            <Name {...link}>
              {named({ label: keepOrder(clipText(creator.getDisplayName(), 20)) })}
            </Name>{' '}
            on {named({ createdAtText })}
          </Trans>
        )
      ) : isNamedDay ? (
        <Trans>
          Created by <Text style={styles.link}>an unknown user</Text>, {named({ createdAtText })}
        </Trans>
      ) : (
        <Trans>
          Created by <Text style={styles.link}>an unknown user</Text> on {named({ createdAtText })}
        </Trans>
      )}
    </Text>
  )
})

const Name = ({ onPress, children }: Pick<Partial<LinkRunProps>, 'onPress' | 'children'>) =>
  onPress ? <LinkRun {...{ onPress, children }} style={styles.link} /> : <Text>{children}</Text>

const styles = StyleSheet.create({
  // The pressable area of a box below would cover the names.
  line: { zIndex: 1, flexGrow: 1, fontWeight: 'bold' },
  link: { textDecorationLine: 'underline' },
})
