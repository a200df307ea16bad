import type { ReactElement } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { withTranslation } from '../../../i18n/useTranslation'
import type { ProjectModel } from '../../../models/boards/ProjectModel'
import { compose } from '../../../ui/base/compose'
import { partHeading } from '../../../ui/kit/heading'
import { PersonPicker, type UserPickerProps } from '../../../ui/people/UserPicker'
import type { UserEntry } from '../../../ui/people/userEntries'
import { pickerStyles } from '../../../ui/pickers/pickerStyles'
import { isHeader, listMemberEntries } from './memberEntries'

interface MemberPickerProps extends UserPickerProps {
  project: ProjectModel
}

class BoardPersonPicker extends PersonPicker<MemberPickerProps> {
  override getPickerListItems(): readonly UserEntry[] {
    const { t, project, showSpecialSelectors = true } = this.props
    if (!this.entityManager) return []
    return listMemberEntries(project, t, showSpecialSelectors, this.entityManager)
  }

  override renderPickerListItem(entry: { item: UserEntry }): ReactElement {
    if (!isHeader(entry.item)) return super.renderPickerListItem(entry)
    return (
      <View style={styles.header}>
        <Text {...partHeading} style={[pickerStyles.itemLabel, styles.label]}>
          {entry.item.label}
        </Text>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  header: { justifyContent: 'flex-end', minHeight: 44, padding: 8 },
  label: { fontSize: 15, fontWeight: 'bold' },
})

/** Chooses whose doings a board's history shows. */
export const MemberPicker = compose<MemberPickerProps>(withTranslation)(BoardPersonPicker)
