import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { BoardColours } from '../../../models/whiteboards/boardColours'
import { Button } from '../../../ui/kit/Button'
import { KEEPS_FOCUS } from '../../../ui/kit/focus/typingFocus'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

export interface TopBarProps {
  title?: string
  onDone?: () => void
  doneLabel?: string
  onClose?: () => void
  closeLabel?: string
}

/** Stands at the head of an editor. A button without a handler isn't there. */
export function EditorBar({ title, onDone, doneLabel, onClose, closeLabel }: TopBarProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const draw = (label: string, onPress: () => void) => (
    <Button label={label} color={BoardColours.blueTintColor} onPress={onPress} />
  )
  return (
    <View {...KEEPS_FOCUS} style={[styles.bar, { borderBottomColor: colors.line }]}>
      <View style={styles.side}>{onClose && draw(closeLabel ?? t('Close'), onClose)}</View>
      {title && (
        <Text role="heading" style={[typography.subtitle1, styles.title, { color: colors.quiet }]}>
          {title}
        </Text>
      )}
      <View style={[styles.side, styles.end]}>
        {onDone && draw(doneLabel ?? t('Done'), onDone)}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // White on every note, so that its words can be read.
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingHorizontal: space.line,
    borderBottomWidth: 1,
    backgroundColor: '#fff',
  },
  // The title stands in the middle, and gives way to long labels.
  side: { flexGrow: 1, flexBasis: '30%', alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  title: { flexShrink: 1, fontWeight: '500', textAlign: 'center' },
})
