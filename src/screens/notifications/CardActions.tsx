import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { ActionButton } from './ActionButton'
import type { CardProps } from './cardProps'

/** The button of the notification's type, as long as there is something to act on. */
export function CardActions(card: CardProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { action } = card.look
  if (!action || card.content.failure) return null
  return (
    <View style={styles.row}>
      <ActionButton
        label={t(action.label)}
        disabled={action.target && !card.content[action.target]}
        onPress={() => action.run(card, { entityManager, t })}
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } })
