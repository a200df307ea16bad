import './processSetup'
import { appInstance } from './app/appInstance'
import { installPushNotifications } from './app/pushes/pushNotifications'
import { crashReporter } from './platform/crashReporter'
import { registerRoot } from './platform/rootView'
import { App } from './shell/App'
import { installStats } from './shell/rating/Stats'
import { warmUp } from './shell/warmUp'

installStats()
// The databases load on later turns: by then the root is registered and pushes are heard.
void appInstance.start()
installPushNotifications(appInstance)
registerRoot('tovra', crashReporter.wrapRoot(App))
warmUp()
