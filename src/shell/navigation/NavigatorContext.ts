import { createContext, use } from 'react'
import { RootNavigator } from './RootNavigator'

/** The navigator that draws the screens below it. */
export const NavigatorContext = createContext<RootNavigator>(new RootNavigator())

export const useRootNavigator = (): RootNavigator => use(NavigatorContext)
