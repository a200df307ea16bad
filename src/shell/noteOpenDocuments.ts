import { appInstance } from '../app/appInstance'
import type { NavigationState } from './navigation/navigationState'

const DOCUMENT_PARAMS = ['projectId', 'paperId']

/** Tells the sync core which boards and maps are open: their content stays on the device. */
export function noteOpenDocuments(_before: NavigationState, { routes }: NavigationState): void {
  const ids = routes.flatMap(({ params }) => DOCUMENT_PARAMS.map((name) => params?.[name]))
  appInstance.controller?.setOpenDocuments(ids.filter((id) => typeof id === 'string'))
}
