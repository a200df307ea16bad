import { log } from '../../log'
import { appStore } from '../../platform/appStore'
import { requestReview } from '../../platform/storeReview'

/** Asks for a rating in the app where the system can, and else opens the app's page in the store. */
export async function rateApp(): Promise<void> {
  if (await requestReview()) return
  try {
    await appStore.openPage()
  } catch (error) {
    log(`SidebarMenu: The ${appStore.name} was not opened`, (error as Error).name)
  }
}
