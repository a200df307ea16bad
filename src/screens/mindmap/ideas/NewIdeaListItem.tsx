import { useRef, useState } from 'react'
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { Button } from '../../../ui/kit/Button'
import { MaterialIcon } from '../../../ui/kit/MaterialIcon'
import { radius, space } from '../../../ui/kit/tokens'
import { useTheme } from '../../../ui/kit/useTheme'
import { BarField } from '../branch/BarField'
import { addIdea } from './ideaBank'

interface NewIdeaListItemProps {
  paper: PaperModel
  /** The field has to be seen: it has the focus, or an idea has come above it. */
  onFocus: () => void
}

/** The row in which ideas are typed, one after the other. */
export function NewIdeaListItem({ paper, onFocus }: NewIdeaListItemProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const entityManager = useEntityManager()
  const field = useRef<TextInput>(null)
  const [text, setText] = useState('')

  const add = () => {
    setText('')
    if (text) addIdea(paper, entityManager, text)
  }
  const addNext = () => {
    add()
    field.current?.focus()
    onFocus()
  }
  const close = () => {
    setText('')
    Keyboard.dismiss()
  }
  return (
    <View style={[styles.box, { backgroundColor: colors.surface, borderColor: colors.edge }]}>
      <MaterialIcon name="plus" color={colors.quiet} />
      <BarField
        ref={field}
        id="new-item-input"
        autoFocus={false}
        aria-label={t('New idea...')}
        placeholder={t('New idea...')}
        value={text}
        onChangeText={setText}
        onFocus={onFocus}
        onSubmitEditing={addNext}
        submitBehavior="submit"
        blurOnSubmit={false}
        onCancel={close}
        actions={
          <>
            <Button
              label={t('Save & Close')}
              disabled={!text}
              onPress={() => {
                add()
                close()
              }}
            />
            <Button label={t('Save')} disabled={!text} onPress={addNext} />
          </>
        }
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.part,
    minHeight: 48,
    paddingHorizontal: space.inside,
    borderWidth: 1,
    borderRadius: radius.field,
  },
})
