import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { theme } from '../../../ui/kit/theme'
import { typography } from '../../../ui/kit/typography'
import { DropHint } from './DropMessage'
import { ImagePreview } from './ImagePreview'
import { ItemMeta } from './ItemMeta'

interface BoardItemImageProps {
  item: ProjectBoardItemModel
  isInCollection?: boolean
  /** Its name, and all that is marked on its edges. */
  showMeta?: boolean
}

export const BoardItemImage = memo(
  ({ item, isInCollection = false, showMeta = true }: BoardItemImageProps) => {
    useForceRender(item, 'change:attachments change:name')
    const name = item.getName()
    return (
      <View style={styles.ground}>
        <ImagePreview item={item} style={isInCollection ? styles.small : styles.picture} />
        {showMeta && !!name && (
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        )}
        {showMeta && <ItemMeta item={item} />}
        {!isInCollection && <DropHint id={item.id} />}
      </View>
    )
  },
)

const frame = { borderRadius: 6, borderWidth: 1 } as const

const styles = StyleSheet.create({
  ground: {
    width: '100%',
    height: '100%',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.03)',
  },
  picture: { ...frame, top: 1, right: 1, bottom: 1, left: 1, borderColor: '#d5e2ed' },
  small: { ...frame, borderColor: '#707070' },
  name: {
    ...typography.caption,
    // Right below the chips.
    lineHeight: 13,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -25,
    color: theme.colors.quiet,
  },
})
