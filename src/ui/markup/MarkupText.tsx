import { useMemo } from 'react'
import type { TextProps } from 'react-native'
import { getTextFromBriskoXML } from '../../text/briskoXML'
import { cutText } from '../../text/lengths'
import { useEntityManager } from '../base/useEntityManager'
import { Text } from '../widgets/Text'
import { getHTMLFromMessage } from './getHTMLFromMessage'
import { drawWords, htmlToNativeText } from './htmlToNativeText'
import type { Navigator } from './openScreen'
import { withinLines } from './runStyles'
import { useMarkup } from './useMarkup'

interface MarkupTextProps extends Omit<TextProps, 'children'> {
  /** Entity markup. */
  markup: string
  /** Whether users wrote it to each other: it then may hold addresses and emoji codes. */
  isMessage?: boolean
  navigation: Navigator
  /** Of the links in it. */
  linkColor?: string
}

/** A text that names things and leads to them. While a name is looked up it shows the stored one. */
export function MarkupText({
  markup: given,
  isMessage = false,
  navigation,
  linkColor: color,
  ...rest
}: MarkupTextProps) {
  const entityManager = useEntityManager()
  const markup = cutText(given)
  const html = useMarkup(markup, isMessage ? getHTMLFromMessage : undefined)
  const content = useMemo(
    () =>
      html
        ? htmlToNativeText({ html, entityManager, navigation, color })
        : drawWords(getTextFromBriskoXML(markup)),
    [html, markup, entityManager, navigation, color],
  )
  return (
    <Text {...rest} style={[!rest.numberOfLines && withinLines, rest.style]}>
      {content}
    </Text>
  )
}
