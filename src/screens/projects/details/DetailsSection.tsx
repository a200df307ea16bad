/*
 * Draws the frame that a single setting of a board sits in. The theme gives the icon its quiet
 * colour, and the children get the width that the icon's column leaves.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import type { IconName } from '../../../ui/icons/BKIcons'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import type { Navigation } from '../../../ui/kit/navigation'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'

export interface SectionProps {
  project: ProjectModel
  navigation: Navigation
}

interface DetailsSectionProps {
  icon: IconName
  iconSize?: number
  children: ReactNode
}

/** One thing that can be set: its icon in a column of its own, and beside it all the rest. */
export function DetailsSection({ icon, iconSize = 24, children }: DetailsSectionProps) {
  const { colors } = useTheme()
  // The icon is hidden from screen readers, so the children must carry the label of the setting
  // themselves.
  return (
    <View style={styles.section}>
      <View aria-hidden style={styles.icon}>
        <WrapperIcon name={icon} size={iconSize} color={colors.quiet} />
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  )
}

/**
 * The column keeps its width of 40 whatever iconSize is, so sections with icons of 24 and of 26
 * start their content at the same edge.
 */
const styles = StyleSheet.create({
  section: { flexDirection: 'row', paddingHorizontal: space.edge, paddingVertical: space.part },
  icon: { width: 40, height: 56, justifyContent: 'center' },
  content: { flex: 1 },
})
