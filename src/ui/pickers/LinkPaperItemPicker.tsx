import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import { useEntityManager } from '../base/useEntityManager'
import { useForceRender } from '../base/useForceRender'
import { useTheme } from '../kit/useTheme'
import { useIsSlow } from '../page/useIsSlow'
import { Picker, type PickerProps } from './Picker'

interface LinkPaperItemPickerProps
  extends Omit<PickerProps<string | null>, 'items' | 'placeholder' | 'label'> {
  paperItems: readonly PaperItemModel[]
  /** Offers an entry for no branch. */
  showBlankOption?: boolean
  /** The branches are on their way: nothing can be chosen yet. */
  loading?: boolean
}

/** Chooses the branch that something is linked to. */
export function LinkPaperItemPicker({
  paperItems,
  showBlankOption = false,
  loading = false,
  enabled = true,
  ...picker
}: LinkPaperItemPickerProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const isSlow = useIsSlow(loading)
  useForceRender(useEntityManager().getCollection('PAPER_ITEM'), 'change:text')
  const none = { value: null, label: t('No Branch') }
  const branches = paperItems.map((branch) => ({ value: branch.id, label: branch.getText() }))
  return (
    <View>
      <Picker
        {...picker}
        {...(isSlow && { caretColor: 'transparent' })}
        enabled={enabled && !loading}
        label={t('Branch')}
        items={showBlankOption ? [none, ...branches] : branches}
        placeholder={none.label}
      />
      {isSlow && (
        <View pointerEvents="none" style={styles.spinner}>
          <ActivityIndicator size="small" color={colors.primary} />
        </View>
      )}
    </View>
  )
}

// In place of the caret.
const styles = StyleSheet.create({
  spinner: { position: 'absolute', end: 2, top: 0, bottom: 0, justifyContent: 'center' },
})
