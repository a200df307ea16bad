import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { BoardColours } from '../../../models/whiteboards/boardColours'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useDrop } from '../canvas/WhiteboardContext'

/** What dropping an item on another one does, above the one beneath. */
export function DropMessage() {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <View style={styles.pill}>
        <Text numberOfLines={1} style={styles.text}>
          {t('Create a collection')}
        </Text>
      </View>
    </View>
  )
}

/** The message, while something is held over the item that makes a collection with it. */
export const DropHint = ({ id }: { id: string }) => (useDrop(id).isOver ? <DropMessage /> : null)

const styles = StyleSheet.create({
  // Wider than a narrow item: the text has to fit.
  row: { position: 'absolute', top: -40, left: -100, right: -100, alignItems: 'center' },
  pill: {
    borderRadius: 20,
    paddingHorizontal: space.edge,
    paddingVertical: 6,
    backgroundColor: BoardColours.primaryColor,
  },
  text: { ...typography.subtitle2, color: '#fff' },
})
