import { StyleSheet, Text, View } from 'react-native'
import type { TextValues } from '../../../i18n/lookup'
import { parseNumberedTags, type TaggedPiece } from '../../../i18n/numberedTags'
import type { TextKey } from '../../../i18n/tables'
import { useTranslation } from '../../../i18n/useTranslation'
import { Checkbox } from '../../../ui/kit/Checkbox'
import { MaterialIcon } from '../../../ui/kit/MaterialIcon'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'
import { LinkRun } from '../../../ui/markup/LinkRun'
import { getErrorMessageFromErrorCode } from './AuthErrors'

interface ConsentRowProps {
  isChecked: boolean
  caption: TextKey
  values?: TextValues
  /** What opens at the tags of the caption, by their numbers. The other tags are only bold. */
  links: Readonly<Record<number, () => void>>
  onPress: () => void
}

/** A box to tick, with a caption that has links in it. Those leave the box as it is. */
export function ConsentRow({ isChecked, caption, values, links, onPress }: ConsentRowProps) {
  const { t } = useTranslation()
  const pieces = parseNumberedTags(t(caption, values))
  return (
    <View style={styles.row}>
      <Checkbox
        isChecked={isChecked}
        label={pieces.map(getText).join('')}
        isLabelHidden
        onChange={onPress}
      />
      <Text style={styles.caption} onPress={onPress}>
        {pieces.map((piece) => {
          if (typeof piece === 'string') return piece
          const { position } = piece
          const open = links[position]
          return open ? (
            <LinkRun key={position} style={styles.link} onPress={open}>
              {getText(piece)}
            </LinkRun>
          ) : (
            <Text key={position} style={styles.strong}>
              {getText(piece)}
            </Text>
          )
        })}
      </Text>
    </View>
  )
}

const getText = (piece: TaggedPiece): string =>
  typeof piece === 'string' ? piece : piece.pieces.map(getText).join('')

/** What is wrong with a box; draws nothing without a code. */
export function ConsentProblem({ errorCode }: { errorCode: string | null }) {
  const { t } = useTranslation()
  if (!errorCode) return null
  return (
    <View role="alert" style={styles.problem}>
      <MaterialIcon name="alert-circle" size={20} color="#a94442" />
      {getErrorMessageFromErrorCode({ t, errorCode })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingVertical: 8 },
  caption: { ...typography.body2, flex: 1 },
  strong: { fontWeight: '700' },
  link: { fontWeight: '700', textDecorationLine: 'underline', color: theme.colors.primaryVariant },
  problem: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingLeft: 2 },
})
