import { useReducer, useRef } from 'react'
import { StyleSheet, TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { UserPresence } from '../../../models/people/UserPresence'
import { showAlert } from '../../../platform/alerts'
import { keyboard } from '../../../platform/keyboard'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { DateTimeDialog } from '../../../ui/dates/DateTimeDialog'
import { hasOwnKeyboard } from '../../../ui/fields/hasOwnKeyboard'
import { Button } from '../../../ui/kit/Button'
import { IconButton } from '../../../ui/kit/IconButton'
import { radius, space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useFieldFocus } from '../../../ui/kit/useFieldFocus'
import { useTheme } from '../../../ui/kit/useTheme'
import { StatusClearAtOptions } from './StatusClearAtOptions'
import { StatusRow } from './StatusRow'
import { StatusSuggestedOptions } from './StatusSuggestedOptions'
import {
  comesTooLate,
  getChosen,
  hasStatus,
  NO_STATUS,
  reduceStatus,
  type StatusType,
  startStatus,
} from './statusReducer'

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
  const field = useRef<TextInput>(null)
  const [isFocused, focusHandlers] = useFieldFocus({})
  const clear = () => {
    onChange('')
    field.current?.focus()
  }
  return (
    <View style={[styles.field, { borderColor: isFocused ? colors.primary : colors.outline }]}>
      <TextInput
        ref={field}
        aria-label={t('Enter custom status')}
        placeholder={t('Enter custom status')}
        placeholderTextColor={colors.quiet}
        value={value}
        onChangeText={onChange}
        blurOnSubmit={!hasOwnKeyboard()}
        {...focusHandlers}
        style={[typography.body1, styles.input]}
      />
      {value !== '' && <IconButton icon="close" label={t('Clear')} onPress={clear} />}
    </View>
  )
}

interface StatusTypesListProps {
  statusType: StatusType
  setStatusType: (type: StatusType) => void
}

function StatusTypesList({ statusType, setStatusType }: StatusTypesListProps) {
  const { t } = useTranslation()
  return (
    <View role="radiogroup" aria-label={t('Update Status')} style={styles.list}>
      {Object.values(UserPresence.STATUS_TYPES).map((type) => (
        <StatusRow
          key={type}
          type={type}
          text={UserPresence.getStatusTypeLabel(t, type)}
          textStyle={type === statusType && styles.chosen}
          role="radio"
          aria-checked={type === statusType}
          onPress={() => setStatusType(type)}
        />
      ))}
    </View>
  )
}

/** The status that the user is about to publish. Nothing is sent until it is saved. */
function useStatus() {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const { user } = entityManager
  const [state, dispatch] = useReducer(reduceStatus, user, startStatus)
  const confirm = (message: string) =>
    showAlert({ title: t('Success!'), message, buttons: [{ text: t('OK') }] })

  const updateStatus = () => {
    if (comesTooLate(state)) {
      showAlert({
        title: t('Update Status'),
        message: t('The time you picked has passed. Please choose a later one.'),
        buttons: [{ text: t('OK') }],
      })
      return
    }
    user?.updateStatus(entityManager, getChosen(state))
    confirm(t('Your status has been updated.'))
  }
  const clearStatus = () => {
    dispatch({ type: 'clearStatus' })
    user?.updateStatus(entityManager, NO_STATUS)
    confirm(t('Your status has been cleared.'))
  }
  return [state, dispatch, updateStatus, clearStatus] as const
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
  list: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  chosen: { textDecorationLine: 'underline', fontWeight: '600' },
})
