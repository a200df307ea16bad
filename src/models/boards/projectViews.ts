import { createLabels } from '../documents/documentLabels'
import { enumeration } from '../enumeration'
import type { UserModel } from '../people/UserModel'
import type { ProjectModel } from './ProjectModel'

export const DefaultViews = enumeration('CANVAS', 'WORKFLOW', 'GANTT')

export type DefaultView = keyof typeof DefaultViews

export const getDefaultViewLabel = createLabels('default view', 'view', {
  CANVAS: 'Task Groups',
  WORKFLOW: 'Workflow',
  GANTT: 'Gantt Timeline',
})

/** What the screens, and what each user stores for a board, call the views. */
export type LocalViewId = 'visual' | 'column' | 'gantt'

export function toDefaultView(localId: unknown): DefaultView {
  if (localId === 'column') return DefaultViews.WORKFLOW
  return localId === 'gantt' ? DefaultViews.GANTT : DefaultViews.CANVAS
}

export function toLocalViewId(view: unknown): LocalViewId {
  if (view === DefaultViews.WORKFLOW) return 'column'
  return view === DefaultViews.GANTT ? 'gantt' : 'visual'
}

const VIEW_NAMES: Readonly<Record<string, DefaultView>> = {
  canvas: DefaultViews.CANVAS,
  workflow: DefaultViews.WORKFLOW,
  gantt: DefaultViews.GANTT,
}

/**
 * Whether a board opens in the view of that name: the board's own one, else the one that the user
 * chose for the board (`localIds`, by board id), else the one that the user has for all.
 */
export function createViewTest(
  user: UserModel | null,
  viewName: string,
  localIds: Readonly<Record<string, string | undefined>>,
): (project: ProjectModel) => boolean {
  if (viewName === 'all') return () => true
  const wanted = Object.hasOwn(VIEW_NAMES, viewName) ? VIEW_NAMES[viewName] : null
  const usual = user?.getSetting('defaultProjectView')
  return (project) =>
    (project.getDefaultView() || toDefaultView(localIds[project.id] ?? usual)) === wanted
}
