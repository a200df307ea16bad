import { Dimensions } from 'react-native'
import { Drawer } from 'react-native-drawer-layout'
import { useTranslation } from '../../i18n/useTranslation'
import { device } from '../../platform/device'
import { useForceRender } from '../../ui/base/useForceRender'
import { useUploadManager } from '../../ui/upload/UploadManagerContext'
import { SidebarMenu } from '../SidebarMenu'
import { appScreens } from './appScreens'
import { useRootNavigator } from './NavigatorContext'
import { ScreenStack } from './ScreenStack'

/** On phones a strip of the screen stays visible beside the menu. It doesn't change with rotation. */
const DRAWER_WIDTH = device.isTablet ? 320 : Dimensions.get('window').width - 50

/** The signed-in app: its screens, and the side menu that only the home screen opens. */
export function AppNavigator() {
  const { t } = useTranslation()
  const navigator = useRootNavigator()
  const uploadManager = useUploadManager()
  useForceRender(navigator, 'drawer')
  return (
    <Drawer
      open={navigator.isDrawerOpen}
      onOpen={() => navigator.openDrawer()}
      onClose={() => navigator.closeDrawer()}
      swipeEnabled={false}
      drawerType="front"
      drawerStyle={{ width: DRAWER_WIDTH }}
      overlayAccessibilityLabel={t('Close')}
      renderDrawerContent={() => (
        <SidebarMenu navigation={navigator} screenProps={{ uploadManager }} />
      )}
    >
      <ScreenStack screens={appScreens} />
    </Drawer>
  )
}
