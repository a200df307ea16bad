import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { Button } from '../kit/Button'
import { Divider } from '../kit/Divider'
import { space } from '../kit/tokens'
import { Page } from '../page/Page'
import { NewNameField } from './NewNameField'
import type { NewDocumentForm } from './useNewDocument'

interface NewDocumentPageProps {
  title: string
  nameLabel: string
  form: NewDocumentForm
  onPressCreate: () => void
  /** What else can be chosen. */
  children?: ReactNode
}

/** The form for a new task board, mind map or template. */
export function NewDocumentPage({
  title,
  nameLabel,
  form,
  onPressCreate,
  children,
}: NewDocumentPageProps) {
  const { t } = useTranslation()
  return (
    <Page
      title={title}
      bar={{ leftAction: 'BACK' }}
      foot={<Button kind="contained" label={t('Create')} onPress={onPressCreate} />}
    >
      <View style={styles.form}>
        <NewNameField label={nameLabel} {...form.nameField} />
        <Divider />
        {children}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  form: { gap: space.part, paddingHorizontal: space.edge },
})
