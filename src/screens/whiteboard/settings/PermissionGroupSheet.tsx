import { type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { ProjectBoardModel } from '../../../models/whiteboards/ProjectBoardModel'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { BottomSheet, type BottomSheetHandle } from '../../../ui/kit/BottomSheet'
import { ListItem } from '../../../ui/kit/ListItem'
import { space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'

export interface PermissionGroupSheetHandle {
  expand(): void
}

interface PermissionGroupSheetProps {
  permissions: readonly string[]
  selected: string
  /** It closes by itself then. */
  onSelect: (permissionGroup: string) => void
  ref?: Ref<PermissionGroupSheetHandle>
}

/** Chooses what a member may do. */
export function PermissionGroupSheet({
  permissions,
  selected,
  onSelect,
  ref,
}: PermissionGroupSheetProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const sheet = useRef<BottomSheetHandle>(null)
  useImperativeHandle(ref, () => ({ expand: () => sheet.current?.open() }), [])
  return (
    <BottomSheet ref={sheet} label={t('Permission level')} hasHandle={false}>
      <View role="radiogroup" aria-label={t('Permission level')} style={styles.groups}>
        {permissions.map((group) => (
          <ListItem
            key={group}
            role="radio"
            aria-checked={group === selected}
            title={ProjectBoardModel.GetPermissionGroupLabel(group, t)}
            onPress={() => {
              onSelect(group)
              sheet.current?.close()
            }}
            right={
              group === selected && (
                <WrapperIcon name="task_status_completed" size={24} color={colors.primary} />
              )
            }
          />
        ))}
      </View>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({ groups: { paddingVertical: space.part } })
