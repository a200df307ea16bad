import type { Navigation } from '../kit/navigation'

/** The screens of single entities, with the parameter that takes the id. */
const ID_PARAMETERS = {
  Project: 'projectId',
  Task: 'taskId',
  Whiteboard: 'itemId',
  Paper: 'paperId',
  PaperItem: 'paperItemId',
  People: 'discussionId',
} as const

export type EntityScreen = keyof typeof ID_PARAMETERS

export type Navigator = Pick<Navigation, 'navigate'>

export function openScreen(navigation: Navigator, routeName: EntityScreen, id: string): void {
  const params = { [ID_PARAMETERS[routeName]]: id }
  navigation.navigate({ routeName, key: `${routeName}-${id}`, params })
}
