/*
 * Draws a notice above the settings while the board is archived. Its wording depends on whether
 * the user may still remove members, and its colours on a style that the caller can replace.
 */
import { StyleSheet, View } from 'react-native'
import { Trans } from '../../../i18n/Trans'
import type { GroupStyle } from '../../../models/boards/groupAttributes'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { LockedNotice } from '../../../ui/documents/LockedNotice'
import { space } from '../../../ui/kit/tokens'
import { Text } from '../../../ui/widgets/Text'

interface ProjectReadOnlyProps {
  project: ProjectModel
  themeStyle?: GroupStyle
}

/** Says why nothing can be changed on an archived board. */
export function ProjectReadOnly({ project, themeStyle = 'STYLE_10' }: ProjectReadOnlyProps) {
  // Any other board gets no wrapper either, whose negative margin would pull up the section below
  // it.
  if (!project.isArchived()) return null
  // Removing members stays possible on an archived board, so those with that permission get one
  // more sentence. The text is cut into pieces to make Read-Only bold, and the spaces inside the
  // pieces keep the words apart.
  return (
    <View style={styles.notice}>
      <LockedNotice themeStyle={themeStyle}>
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
      </LockedNotice>
    </View>
  )
}

const styles = StyleSheet.create({
  // The page leaves this above its content.
  notice: { marginTop: -space.part },
  bold: { fontWeight: 'bold' },
})
