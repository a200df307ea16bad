import type { Ref } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import unassignedPicture from '../../../assets/bk-unassigned.png'
import { useTranslation } from '../../i18n/useTranslation'
import type { UserModel } from '../../models/people/UserModel'
import { Avatar } from '../avatar/Avatar'
import { ChoiceRow } from '../kit/ChoiceRow'
import { Divider } from '../kit/Divider'
import { Dropdown, type DropdownHandle } from '../kit/Dropdown'
import { space } from '../kit/tokens'
import { typography } from '../kit/typography'
import { useTheme } from '../kit/useTheme'
import type { TaskPickerProps } from './taskPickerProps'

interface TaskAssignmentPickerProps extends TaskPickerProps<string> {
  users: readonly UserModel[]
  /** Whether new tasks are always the user's; without it the list doesn't ask. */
  alwaysAssignMe?: boolean | null
  onChangeAlwaysAssignMe?: (alwaysAssignMe: boolean) => void
  ref?: Ref<DropdownHandle>
}

/** Chooses who gets a task. */
export function TaskAssignmentPicker({
  users,
  alwaysAssignMe,
  onChangeAlwaysAssignMe,
  ...dropdown
}: TaskAssignmentPickerProps) {
  const { t } = useTranslation()
  const entries = [
    { label: t('No assignment'), value: null },
    ...users.map((user) => ({ label: user.get('fullname'), value: user.id })),
  ]
  const draw = ({ entry, index, isSelected }: Drawn) => (
    <Person user={users[index - 1]} label={entry.label} isChosen={isSelected} />
  )
  return (
    <Dropdown<string | null, Entry>
      {...dropdown}
      label={t('Assignee')}
      entries={entries}
      // Who was chosen may have left since.
      placeholder={t('Assignee')}
      renderClosed={draw}
      renderItem={draw}
      footer={
        typeof alwaysAssignMe === 'boolean' && (
          <>
            <Divider />
            <ChoiceRow
              label={t('Always assign me')}
              isChecked={alwaysAssignMe}
              onChange={(isOn) => onChangeAlwaysAssignMe?.(isOn)}
            />
          </>
        )
      }
    />
  )
}

type Entry = { label: string; value: string | null }
type Drawn = { entry: Entry; index: number; isSelected: boolean }

/** Without a user it stands for nobody. */
function Person({ user, label, isChosen }: { user?: UserModel; label: string; isChosen: boolean }) {
  const { colors } = useTheme()
  return (
    <View style={styles.person}>
      {user ? (
        <Avatar key={user.id} user={user} />
      ) : (
        <Image
          source={unassignedPicture}
          style={[styles.picture, { backgroundColor: colors.surface }]}
        />
      )}
      <Text numberOfLines={1} style={[typography.body1, styles.name, isChosen && styles.chosen]}>
        {label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.part },
  picture: { width: 32, height: 32, borderRadius: 16 },
  name: { flex: 1 },
  chosen: { fontWeight: '700' },
})
