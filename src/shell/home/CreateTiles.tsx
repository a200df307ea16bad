import { type ImageSourcePropType, ScrollView, StyleSheet } from 'react-native'
import mindMapPicture from '../../../assets/home/home-mindmaps-mobile.png'
import whiteboardPicture from '../../../assets/home/home-whiteboards-mobile.png'
import taskBoardPicture from '../../../assets/home/task-board-placeholder-android.png'
import type { PlainRouteName } from '../../app/routes/routeParams'
import { useTranslation } from '../../i18n/useTranslation'
import { AppPicture } from '../../ui/kit/AppPicture'
import { elevation } from '../../ui/kit/motion/elevation'
import { getNavigation } from '../../ui/kit/screen/navigation'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { Text } from '../../ui/widgets/Text'

function onPressNewBoard(routeName: PlainRouteName): void {
  getNavigation()?.navigate({ routeName })
}

/** Creates a board of each kind. */
export function CreateTiles() {
  const { t } = useTranslation()
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.tiles}
    >
      <Tile
        picture={taskBoardPicture}
        ground="#eaf3fe"
        label={t('Create a Task Board')}
        onPress={() => onPressNewBoard('NewProject')}
      />
      <Tile
        picture={mindMapPicture}
        ground="#ebf7e9"
        label={t('Create a Mind Map')}
        onPress={() => onPressNewBoard('NewPaper')}
      />
      <Tile
        picture={whiteboardPicture}
        ground="#fff8d9"
        label={t('Create a Whiteboard')}
        onPress={() => onPressNewBoard('NewWhiteboard')}
      />
    </ScrollView>
  )
}

interface TileProps {
  picture: ImageSourcePropType
  /** Goes on at the sides of the picture where the tile is wider. */
  ground: string
  label: string
  onPress: () => void
}

function Tile({ picture, ground, label, onPress }: TileProps) {
  const { colors } = useTheme()
  return (
    <Touchable onPress={onPress} style={[styles.tile, { backgroundColor: colors.surface }]}>
      <AppPicture
        source={picture}
        resizeMode="contain"
        style={[styles.picture, { backgroundColor: ground }]}
      />
      <Text style={[typography.subtitle2, styles.caption]}>{label}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  // No higher than its tiles where the page has room left.
  row: { flexGrow: 0 },
  // Room for the shadows too, which a scrolling row cuts off.
  tiles: { flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingVertical: 16 },
  // On the usual phones the edge of a further tile shows that there are more.
  tile: { flexGrow: 1, width: 150, borderRadius: 12, ...elevation(1) },
  picture: {
    width: '100%',
    height: 90,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  caption: { padding: 10, textAlign: 'center' },
})
