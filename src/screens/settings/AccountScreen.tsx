import { View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { ScreenProps } from '../../shell/navigation/screenProps'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useForceRender } from '../../ui/base/useForceRender'
import { WrapperIcon } from '../../ui/icons/WrapperIcon'
import { Divider } from '../../ui/kit/Divider'
import { ListHeader } from '../../ui/kit/ListHeader'
import { ListItem } from '../../ui/kit/ListItem'
import { MaterialIcon } from '../../ui/kit/MaterialIcon'
import type { Navigation } from '../../ui/kit/screen/navigation'
import { useTheme } from '../../ui/kit/useTheme'
import { External } from '../../ui/markup/External'
import { ScreenPage } from '../../ui/page/ScreenPage'
import { AuthErrorBox } from '../auth/forms/AuthErrorBox'
import { StatusEditor } from './status/StatusEditor'
import { useDeletionRequest } from './useDeletionRequest'

export function AccountScreen({ navigation }: ScreenProps<'Account'>) {
  return <AccountDialog navigation={navigation} onClose={navigation.goBack} />
}

interface AccountDialogProps {
  navigation: Pick<Navigation, 'navigate'>
  onClose: () => void
}

/** The user's account, which is changed on the account site, and their status. */
function AccountDialog({ navigation, onClose }: AccountDialogProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { user } = useEntityManager()
  const { isBusy, failure, requestDeletion } = useDeletionRequest(() =>
    navigation.navigate({ routeName: 'DeleteAccount' }),
  )
  useForceRender(user, 'change:fullname')
  return (
    <ScreenPage title={user?.getDisplayName() ?? ''} onClose={onClose}>
      <ListHeader title={t('Account Management')} />
      <ListItem
        title={t('Account Settings')}
        left={<WrapperIcon name="username" size={24} color={colors.quiet} />}
        right={<MaterialIcon name="open-in-new" color={colors.quiet} />}
        onPress={() => External.openBrowser({ type: 'ACCOUNT', path: '/' })}
      />
      <Divider />
      <ListItem
        title={t('Delete Account')}
        left={<WrapperIcon name="delete" size={24} color={colors.problem} />}
        color={colors.problem}
        isBusy={isBusy}
        onPress={requestDeletion}
      />
      {failure.errorCode && (
        <View style={{ padding: 16 }}>
          <AuthErrorBox failure={failure} />
        </View>
      )}
      <ListHeader title={t('Update Status')} />
      <StatusEditor />
    </ScreenPage>
  )
}
