import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { Button } from '../../kit/Button'
import { Touchable } from '../../kit/Touchable'
import { radius, space } from '../../kit/tokens'
import { typography } from '../../kit/typography'
import { useTheme } from '../../kit/useTheme'
import { copyAndTell } from '../../widgets/copyAndTell'
import { DetailsRow } from './DetailsRow'

interface PublicLinkProps {
  link: string
  /** What the link is good for. */
  text: string
}

/** The address of what is open to everybody, to be copied. */
export function PublicLink({ link, text }: PublicLinkProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const copy = () => copyAndTell(link, t('Link copied to clipboard!'))
  return (
    <>
      <DetailsRow label={t('Link')} isHeading />
      <Text style={[typography.body2, { color: colors.quiet }]}>{text}</Text>
      <Touchable onPress={copy} style={[styles.link, { backgroundColor: `${colors.line}80` }]}>
        <Text numberOfLines={1} style={[typography.body2, { color: colors.secondary }]}>
          {link}
        </Text>
      </Touchable>
      <Button label={t('Copy link')} onPress={copy} style={styles.button} />
    </>
  )
}

const styles = StyleSheet.create({
  link: {
    minHeight: 44,
    justifyContent: 'center',
    marginTop: space.part,
    paddingHorizontal: 12,
    borderRadius: radius.field,
  },
  button: { alignSelf: 'flex-start', marginStart: -space.edge },
})
