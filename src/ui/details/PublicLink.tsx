import { StyleSheet, Text } from 'react-native'
import { log } from '../../app/log'
import { useTranslation } from '../../i18n/useTranslation'
import { copyText } from '../../platform/clipboard'
import { Button } from '../kit/Button'
import { Touchable } from '../kit/Touchable'
import { radius, space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import { Toast } from '../widgets/Toast'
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
  const copy = () => {
    copyText(link).then(
      () => Toast.show(t('Link copied to clipboard!')),
      (error) => log('Public link: Failed to copy it', error),
    )
  }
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
