import { type ComponentType, lazy } from 'react'
import type { RouteName } from '../../app/routes/routeParams'
import { createScreenHost } from './createScreenHost'
import type { ScreenProps } from './screenProps'

type LoadScreen<Name extends RouteName> = () => Promise<ComponentType<ScreenProps<Name>>>

const loaders: (() => Promise<unknown>)[] = []

const RETRY_DELAY = 3000

/** A browser has to fetch the code, and tries again until there is a network. */
export async function fetchCode<Props>(load: () => Promise<ComponentType<Props>>) {
  for (;;) {
    try {
      return { default: await load() }
    } catch (error) {
      if ((error as Error).name !== 'AsyncRequireError') throw error
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY))
    }
  }
}

/** Draws a route with a screen whose code is read when it is first shown, or when the app is idle. */
export function lazyScreen<Name extends RouteName>(load: LoadScreen<Name>) {
  loaders.push(load)
  return createScreenHost<Name>(lazy(() => fetchCode(load)))
}

/** Reads the rest of the code, so that all also opens without a network. */
export async function loadAllScreens(): Promise<void> {
  const loadTaskForm = () => import('../home/HomeTaskForm')
  for (const load of [loadTaskForm, ...loaders]) await load().catch(() => {})
}
