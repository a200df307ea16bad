import type { EntityManager } from '../../entities/EntityManager'
import { getNavigation } from '../kit/screen/navigation'
import { External } from '../markup/External'

/** Links into the service's own web app open the screen that shows the same. */
export function openLink(url: string, entityManager: EntityManager): void {
  External.openBrowser({
    type: 'THIRD_PARTY',
    path: url,
    navigation: getNavigation(),
    entityManager,
  })
}
