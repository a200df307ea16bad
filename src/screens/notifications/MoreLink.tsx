import { StyleSheet } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { Text } from '../../ui/widgets/Text'

interface MoreLinkProps {
  moreCount: number
  color: string
  onPress: () => void
}

/** Shows the rest of a long card. */
export function MoreLink({ moreCount, color, onPress }: MoreLinkProps) {
  const { t } = useTranslation()
  return (
    <Touchable onPress={onPress} hitSlop={12} style={styles.link}>
      <Text style={[styles.text, { color }]}>{t('+{{moreCount}} more', { moreCount })}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  text: { ...typography.body2, textDecorationLine: 'underline' },
})
