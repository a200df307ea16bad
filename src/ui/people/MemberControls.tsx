import { StyleSheet, View } from 'react-native'
import type { ProjectModel } from '../../models/boards/ProjectModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import type { UserModel } from '../../models/people/UserModel'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { useTheme } from '../kit/useTheme'
import { PermissionPicker } from './PermissionPicker'
import { RemoveButton } from './RemoveButton'

export type MemberDocument = ProjectModel | PaperModel

interface MemberControlsProps {
  user: UserModel
  kind: 'PROJECT' | 'PAPER'
  /** None while it is being made: everything can then be changed. */
  document?: MemberDocument | null
  showPermissions?: boolean
  onChangeGroup?: (user: UserModel, permissionGroup: string) => void
  onRemove?: (user: UserModel) => void
}

/** What can be done to a member of a task board or mind map. */
export function MemberControls({
  user,
  kind,
  document,
  showPermissions = false,
  onChangeGroup,
  onRemove,
}: MemberControlsProps) {
  const { colors } = useTheme()
  const signedInUser = useEntityManager().user
  useForceRender(document, 'change:permissions change:ownerUserId')
  const canRemove =
    !document || (!!signedInUser && document.getMemberDeletePermission(user.id, signedInUser))
  return (
    <View style={[styles.controls, showPermissions && styles.withPicker]}>
      {showPermissions && (
        <>
          <View style={styles.picker}>
            <PermissionPicker
              user={user}
              kind={kind}
              document={document}
              onChange={onChangeGroup}
            />
          </View>
          <View style={[styles.line, { backgroundColor: colors.line }]} />
        </>
      )}
      <RemoveButton user={user} onRemove={onRemove} disabled={!canRemove} />
    </View>
  )
}

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', alignItems: 'center' },
  // Room for the longest group, and on a phone still for a name.
  withPicker: { width: '54%', maxWidth: 240 },
  picker: { flex: 1 },
  line: { width: 1, height: 24 },
})
