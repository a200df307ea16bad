import { StyleSheet, TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { keyboard } from '../../../platform/keyboard'
import { DateTimeDialog } from '../../../ui/dates/DateTimeDialog'
import { Button } from '../../../ui/kit/Button'
import { IconButton } from '../../../ui/kit/IconButton'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { StatusClearAtOptions } from './StatusClearAtOptions'
import { StatusSuggestedOptions } from './StatusSuggestedOptions'
import { StatusTypesList } from './StatusTypesList'
import { hasStatus } from './statusReducer'
import { useStatus } from './useStatus'

/** The user's own status, which everyone who sees them reads. */
export function StatusEditor() {
  const { t } = useTranslation()
  const [state, dispatch, updateStatus, clearStatus] = useStatus()
  const { statusType, statusText, statusClearType, statusClearAt } = state
  /** Each choice ends the typing. */
  const andLeaveInput =
    <Args extends unknown[]>(run: (...args: Args) => void) =>
    (...args: Args) => {
      keyboard.dismiss()
      run(...args)
    }
  return (
    <View style={styles.block}>
      <StatusTypesList
        statusType={statusType}
        setStatusType={andLeaveInput((payload) => dispatch({ type: 'setStatusType', payload }))}
      />
      <StatusInput
        value={statusText}
        onChange={(payload) => dispatch({ type: 'setStatusText', payload })}
      />
      {hasStatus(state) ? (
        <StatusClearAtOptions
          showClearAtCustomText={statusClearType === 'CUSTOM' && statusClearAt !== null}
          statusClearAt={statusClearAt}
          statusClearType={statusClearType}
          changeClearAtType={andLeaveInput((payload) =>
            dispatch({ type: 'setStatusClearType', payload }),
          )}
        />
      ) : (
        <StatusSuggestedOptions
          setSuggestedStatus={andLeaveInput(({ type, text, clearAfter }) =>
            dispatch({
              type: 'setSuggestedStatus',
              payload: { statusType: type, statusText: text, statusClearType: clearAfter },
            }),
          )}
        />
      )}
      <View style={styles.buttons}>
        {hasStatus(state) && (
          <Button kind="outlined" label={t('Clear now')} onPress={andLeaveInput(clearStatus)} />
        )}
        <Button kind="contained" label={t('Save changes')} onPress={andLeaveInput(updateStatus)} />
      </View>
      {/* Mounted for each use, so that they begin with the time it is then. */}
      {state.showCustomStatusDateModal && (
        <DateTimeDialog
          isVisible
          viewType="DATE"
          hasTime
          date={state.statusClearAtDate}
          onChange={({ date }) => dispatch({ type: 'setClearAtDate', payload: date })}
          onClose={() => dispatch({ type: 'hideClearAtDateModal' })}
        />
      )}
      {state.showCustomStatusTimeModal && (
        <DateTimeDialog
          isVisible
          viewType="TIME"
          hasTime
          date={state.statusClearAtTime}
          onChange={({ date }) => dispatch({ type: 'setClearAtTime', payload: date })}
          onClose={() => dispatch({ type: 'setStatusClearAt' })}
        />
      )}
    </View>
  )
}

function StatusInput({ value, onChange }: { value: string; onChange: (text: string) => void }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  return (
    <View style={[styles.field, { borderColor: colors.outline }]}>
      <TextInput
        aria-label={t('Enter custom status')}
        placeholder={t('Enter custom status')}
        placeholderTextColor={colors.quiet}
        value={value}
        onChangeText={onChange}
        style={[typography.body1, styles.input]}
      />
      {value !== '' && <IconButton icon="close" label={t('Clear')} onPress={() => onChange('')} />}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 16, padding: 16 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingStart: space.inside,
    borderWidth: 1,
    borderRadius: radius.field,
  },
  input: { flex: 1, minWidth: 0, minHeight: 44, paddingVertical: 0, outlineWidth: 0 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
})
