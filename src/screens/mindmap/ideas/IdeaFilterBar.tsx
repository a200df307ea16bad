import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { SearchField } from '../../../ui/fields/SearchField'
import { Picker } from '../../../ui/pickers/Picker'
import type { IdeaFilter } from './ideaBank'

interface IdeaFilterBarProps {
  paper: PaperModel
  filter: IdeaFilter
  onChange: (change: Partial<IdeaFilter>) => void
  /** The field for words has the focus. */
  onFocus: () => void
}

/** Finds ideas by their words and by who has written them. */
export function IdeaFilterBar({ paper, filter, onChange, onFocus }: IdeaFilterBarProps) {
  const { t } = useTranslation()
  const users = useEntityManager().getCollection('USER')
  useForceRender(users, 'add remove change:fullname')
  const members = users
    .getByIds(paper.getMemberUserIds().filter((id) => id !== null))
    .orderByFullname()
    .models.map((user) => ({ value: user.id, label: user.get('fullname') }))
  return (
    <SearchField
      onFocus={onFocus}
      value={filter.searchTerm}
      placeholder={t('Search ideas...')}
      onChangeText={(searchTerm) => onChange({ searchTerm })}
    >
      <View style={styles.members}>
        <Picker
          label={t('Members')}
          items={[{ value: '', label: t('All Members') }, ...members]}
          selectedValue={filter.userId}
          onValueChange={(userId) => onChange({ userId })}
        />
      </View>
    </SearchField>
  )
}

const styles = StyleSheet.create({ members: { width: '42%', maxWidth: 200 } })
