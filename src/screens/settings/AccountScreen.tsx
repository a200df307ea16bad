import type { ScreenProps } from '../../shell/navigation/screenProps'
import { AccountDialog } from './AccountDialog'

export function AccountScreen({ navigation }: ScreenProps<'Account'>) {
  return <AccountDialog navigation={navigation} onClose={navigation.goBack} />
}
