import { StyleSheet, View } from 'react-native'
import { Trans } from '../../../i18n/Trans'
import type { GroupStyle } from '../../../models/boards/GroupModel'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import { Text } from '../../../ui/widgets/Text'

interface ProjectReadOnlyProps {
  project: ProjectModel
  themeStyle?: GroupStyle
}

/** Says why nothing can be changed on an archived board. */
export function ProjectReadOnly({ project, themeStyle = 'STYLE_10' }: ProjectReadOnlyProps) {
  if (!project.isArchived()) return null
  const { uiDetail, uiFill } = getStyleColors(themeStyle).group
  return (
    <View role="status" style={[styles.notice, { backgroundColor: `${uiFill}33` }]}>
      <WrapperIcon name="locked" size={40} color={uiDetail} />
      <Text style={[typography.body1, styles.text]}>
        {project.hasMemberDeletePermission() ? (
          <Trans>
            <Text>This Task Board is </Text>
            <Text style={styles.bold}>Read-Only</Text>
            <Text> because it is archived.</Text>
            <Text> You can still remove members from the Task Board if necessary.</Text>
          </Trans>
        ) : (
          <Trans>
            <Text>This Task Board is </Text>
            <Text style={styles.bold}>Read-Only</Text>
            <Text> because it is archived.</Text>
          </Trans>
        )}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.edge,
    // The page leaves this above its content.
    marginTop: -space.part,
    padding: space.edge,
  },
  text: { flex: 1 },
  bold: { fontWeight: 'bold' },
})
