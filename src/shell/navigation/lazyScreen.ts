import { type ComponentType, lazy } from 'react'
import type { RouteName } from './routeParams'
import type { ScreenProps } from './screenProps'

type LoadScreen<Name extends RouteName> = () => Promise<ComponentType<ScreenProps<Name>>>

const loaders: (() => Promise<unknown>)[] = []

/** A screen whose code is read when it is first shown, or when the app has nothing else to do. */
export function lazyScreen<Name extends RouteName>(load: LoadScreen<Name>) {
  const loadModule = async () => ({ default: await load() })
  loaders.push(loadModule)
  return lazy(loadModule)
}

/** Reads the other screens' code, so that they also open without a network. */
export async function loadAllScreens(): Promise<void> {
  for (const load of loaders) await load().catch(() => {})
}
