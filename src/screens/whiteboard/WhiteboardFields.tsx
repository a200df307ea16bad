import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { TextField, type TextFieldProps } from '../../ui/kit/TextField'
import { space } from '../../ui/kit/tokens'

type FieldProps = Omit<TextFieldProps, 'label' | 'kind'>

interface WhiteboardFieldsProps {
  name: FieldProps
  description: FieldProps
}

/** What a whiteboard is called, and what it is for. */
export function WhiteboardFields({ name, description }: WhiteboardFieldsProps) {
  const { t } = useTranslation()
  return (
    <View style={styles.fields}>
      <TextField {...name} kind="outlined" isLarge label={t('Whiteboard name')} />
      <TextField
        {...description}
        kind="outlined"
        multiline
        label={t('Description')}
        placeholder={`+ ${t('Add Description')}`}
      />
    </View>
  )
}

const styles = StyleSheet.create({ fields: { gap: space.edge, paddingVertical: space.part } })
