import type { RouteName, RouteParams } from '../../app/routes/routeParams'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import type { UploadManager } from '../../ui/upload/UploadManager'

/** What every screen of every navigator gets. */
export interface SharedScreenProps {
  /** The uploads of whoever is signed in. */
  uploadManager?: UploadManager
}

/** What the navigator gives to the screen of a route. */
export interface ScreenProps<Name extends RouteName> {
  navigation: ScreenNavigation
  params: RouteParams[Name]
  screenProps: SharedScreenProps
}
