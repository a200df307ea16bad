import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { SvgIcon, type SvgIconName } from '../../../ui/icons/SvgIcon'
import { elevation } from '../../../ui/kit/motion/elevation'
import { radius, space } from '../../../ui/kit/tokens'
import { RteText } from '../../../ui/richtext/RteText'

interface TitledCardProps {
  item: ProjectBoardItemModel
  icon?: SvgIconName
  /** Fills the rest of the card. */
  children: ReactNode
}

/** A card with the kind and the name of what it shows. */
export const TitledCard = ({ item, icon, children }: TitledCardProps) => (
  <View style={[styles.card, elevation(1)]}>
    <View style={styles.header}>
      <SvgIcon name={icon} size={24} />
      <View style={styles.title}>
        <RteText item={item} numberOfLines={2} style={styles.text} />
      </View>
    </View>
    <View style={styles.content}>{children}</View>
  </View>
)

const styles = StyleSheet.create({
  card: {
    width: '100%',
    height: '100%',
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: '#d5e2ed',
    backgroundColor: '#fff',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.part,
    paddingHorizontal: space.inside,
    paddingVertical: space.part,
  },
  title: { flex: 1 },
  text: { fontWeight: '600' },
  content: {
    flex: 1,
    overflow: 'hidden',
    borderBottomStartRadius: 11,
    borderBottomEndRadius: 11,
  },
})
