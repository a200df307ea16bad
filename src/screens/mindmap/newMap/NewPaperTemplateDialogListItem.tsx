import { StyleSheet, Text, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { BoardImagePreview } from '../../../ui/documents/BoardImagePreview'
import { IconButton } from '../../../ui/kit/IconButton'
import { MaterialIcon } from '../../../ui/kit/MaterialIcon'
import { Touchable } from '../../../ui/kit/Touchable'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

interface NewPaperTemplateDialogListItemProps {
  /** Nothing for a map that begins blank, whose id is empty. */
  paper?: PaperModel
  selected: string
  onPress: (template: string) => void
  onPressInfo: (template: string) => void
}

/** A template among those that a new mind map can begin with. */
export function NewPaperTemplateDialogListItem({
  paper,
  selected,
  onPress,
  onPressInfo,
}: NewPaperTemplateDialogListItemProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  useForceRender(paper, 'change:name')
  const id = paper?.id ?? ''
  const name = paper?.get('name') ?? t('Blank')
  const isSelected = id === selected
  return (
    <View style={styles.cell}>
      <View
        style={[
          styles.card,
          isSelected
            ? { borderColor: colors.primary, borderWidth: 2 }
            : { borderColor: colors.edge, borderWidth: 1, padding: 1 },
        ]}
      >
        <View style={styles.picture}>
          {paper ? (
            <BoardImagePreview board={paper} style={styles.preview} />
          ) : (
            <MaterialIcon name="plus" size={32} color={colors.quiet} />
          )}
        </View>
        <Touchable
          role="radio"
          aria-checked={isSelected}
          label={name}
          onPress={() => onPress(id)}
          style={styles.ground}
        />
        <View style={styles.foot}>
          <Text numberOfLines={1} style={[typography.subtitle2, styles.name]}>
            {name}
          </Text>
          {paper?.isOfService() && (
            <IconButton
              icon="information-outline"
              color={colors.primary}
              label={t('About {{name}}', { name })}
              onPress={() => onPressInfo(id)}
              style={styles.info}
            />
          )}
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { width: '50%', padding: space.part },
  card: { borderRadius: radius.card, overflow: 'hidden' },
  // Takes the presses of the whole card but those of its button.
  ground: { position: 'absolute', inset: 0 },
  picture: {
    aspectRatio: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  preview: { width: '100%', height: '100%', resizeMode: 'contain' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 36,
    paddingStart: space.inside,
    pointerEvents: 'box-none',
  },
  name: { flex: 1, pointerEvents: 'none' },
  // Higher than its row.
  info: { marginVertical: -2 },
})
