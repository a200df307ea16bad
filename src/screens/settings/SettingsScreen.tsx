import { useState } from 'react'
import { Text } from 'react-native'
import { AppConfig } from '../../basics/appConfig'
import { getLanguage } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { later } from '../../shell/navigation/later'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { Emoji } from '../../ui/emoji/Emoji'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import { Divider } from '../../ui/kit/Divider'
import { ListHeader } from '../../ui/kit/ListHeader'
import { ListItem } from '../../ui/kit/ListItem'
import type { Navigation } from '../../ui/kit/screen/navigation'
import { typography } from '../../ui/kit/typography'
import { useTheme } from '../../ui/kit/useTheme'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { AppLanguagePicker } from '../auth/AppLanguagePicker'

export function SettingsScreen({ navigation }: ScreenProps<'Settings'>) {
  return <SettingsDialog navigation={navigation} onClose={navigation.goBack} />
}

interface SettingsDialogProps {
  navigation: Pick<Navigation, 'navigate'>
  onClose: () => void
}

/** The settings of the app itself: its language, and the ways to the others. */
function SettingsDialog({ navigation, onClose }: SettingsDialogProps) {
  const { t, i18n } = useTranslation()
  const { colors } = useTheme()
  const [showLanguagePicker, setShowLanguagePicker] = useState(false)
  return (
    <ScreenPage title={t('Settings')} onClose={onClose}>
      <ListHeader title={t('App Settings')} />
      <ListItem
        title={t('Change language')}
        text={getLanguage(i18n.language).label}
        left={<Emoji aria-hidden emoji=":globe_with_meridians:" size={22} noMargin />}
        onPress={() => setShowLanguagePicker(true)}
      />
      <Divider />
      <ListItem
        title={t('Tasks')}
        left={<WrapperIcon name="view_workflow_font" size={24} color={colors.quiet} />}
        onPress={() => navigation.navigate({ routeName: 'TaskSettings' })}
      />
      {AppConfig.isDebugScreenEnabled && <DebugEntry />}
      <Text style={[typography.body2, { color: colors.quiet, textAlign: 'center', padding: 24 }]}>
        {t('version: {{version}}', { version: AppConfig.app.version })}
      </Text>
      <AppLanguagePicker
        isVisible={showLanguagePicker}
        onClose={() => setShowLanguagePicker(false)}
      />
    </ScreenPage>
  )
}

const DebugDialog = later(
  async () => (await import('./debug/DebugDialog')).DebugDialog,
  () => null,
)

/** For developers and testers only, who read English. */
function DebugEntry() {
  const [showDebugDialog, setShowDebugDialog] = useState(false)
  return (
    <>
      <ListHeader title="Dev Only" />
      <ListItem title="Debug menu" icon="bug" onPress={() => setShowDebugDialog(true)} />
      <DebugDialog isVisible={showDebugDialog} onClose={() => setShowDebugDialog(false)} />
    </>
  )
}
